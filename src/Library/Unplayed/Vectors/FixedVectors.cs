/*
 * Gives structs of two to four doubles their shared arithmetic. Each struct offers its components
 * as four Lanes and is rebuilt by Of; extension members such as the operators compute on all four
 * lanes at once and pass the result to Of. The structs in turn call At, Is and Text for their
 * indexer, equality and text.
 */
using System.Runtime.Intrinsics;

namespace Zenthal.Core;

/// <summary>Two to four doubles. They are worked on side by side; lanes beyond the dimension hold 0.</summary>
public interface IFixedVector<TSelf> : IVectorD
    where TSelf : struct, IFixedVector<TSelf>
{
    Vector256<double> Lanes { get; }

    /// <summary>
    /// Must ignore the lanes beyond the dimension: dividing by 0, for instance, leaves NaN there,
    /// and Lanes has to give 0 again afterwards.
    /// </summary>
    static abstract TSelf Of(Vector256<double> lanes);

    /// <summary>
    /// Asks for four components whatever the dimension, so the function must answer beyond it, as
    /// At does with 0.
    /// </summary>
    IVectorD IVector<IVectorD, double>.OfItsKind(Func<int, double> component) =>
        TSelf.Of(Vector256.Create(component(0), component(1), component(2), component(3)));
}

/// <summary>All that the three sizes do alike.</summary>
public static class FixedVectors
{
    private const string Keys = "XYZW";

    extension<T>(T vector)
        where T : struct, IFixedVector<T>
    {
        public static T Zero => default;
        public static T One => T.Of(Vector256<double>.One);
        public static T NaN => T.Of(Vector256.Create(double.NaN));

        // The tolerance applies to the squared length, not to the length.
        public bool IsZero => CommonUtil.Equals(vector.SqLength, 0);
        public bool IsNormalized => CommonUtil.Equals(vector.SqLength, 1);

        public T CompInv() => T.Of(Vector256<double>.One / vector.Lanes);

        public T Inverse() => vector.CompInv();

        // A zero vector gives NaN in each component, from 0 / 0.
        public T Normalized() => vector / vector.Length;

        // Gives the same as Normalized; the reciprocal of each component is Inverse or CompInv.
        public T Inv() => vector.Normalized();

        public T Abs() => T.Of(Vector256.Abs(vector.Lanes));

        public T NegAbs() => -vector.Abs();

        public T Offset(double offset) => T.Of(vector.Lanes + Vector256.Create(offset));

        // The indexer gives 0 beyond the dimension, so one sum serves all sizes.
        public static double Dot(T left, T right) => left[0] * right[0] + left[1] * right[1] + left[2] * right[2] + left[3] * right[3];

        public static T ComponentProduct(T left, T right) => T.Of(left.Lanes * right.Lanes);

        public static double SqDistance(T a, T b) => (b - a).SqLength;

        public static double Distance(T a, T b) => (b - a).Length;

        /// <summary>In radians.</summary>
        public static double Angle(T first, T second) => Math.Acos(Math.Clamp(first * second / (first.Length * second.Length), -1, 1));

        // Not limited to the two ends: from 2 to 6, a lerp of 1.5 gives 8, where LerpC gives 6.
        public static T Lerp(T from, T to, double lerp) => from + (to - from) * lerp;

        public static T LerpC(T from, T to, double lerp) => Lerp(from, to, Math.Clamp(lerp, 0, 1));

        public static T Max(T left, T right) => T.Of(Vector256.Max(left.Lanes, right.Lanes));

        public static T Min(T left, T right) => T.Of(Vector256.Min(left.Lanes, right.Lanes));

        // The upper bound is applied last and wins if the two cross: 5 with a min of 8 and a max
        // of 3 gives 3.
        public static T Clamp(T value, T min, T max) => Min(Max(value, min), max);

        // On equal lengths left wins, here and in LengthMin.
        public static T LengthMax(T left, T right) => left.SqLength >= right.SqLength ? left : right;

        public static T LengthMin(T left, T right) => left.SqLength <= right.SqLength ? left : right;

        public static T operator +(T a, T b) => T.Of(a.Lanes + b.Lanes);

        public static T operator -(T a, T b) => T.Of(a.Lanes - b.Lanes);

        public static T operator -(T a) => T.Of(-a.Lanes);

        public static double operator *(T a, T b) => Dot(a, b);

        public static T operator *(T a, double s) => T.Of(a.Lanes * s);

        public static T operator *(double s, T a) => a * s;

        public static T operator /(T a, double s) => T.Of(a.Lanes / s);

        /// <summary>With a tolerance, while Equals and the hash are exact.</summary>
        public static bool operator ==(T a, T b) =>
            CommonUtil.Equals(a[0], b[0])
            && CommonUtil.Equals(a[1], b[1])
            && CommonUtil.Equals(a[2], b[2])
            && CommonUtil.Equals(a[3], b[3]);

        public static bool operator !=(T a, T b) => !(a == b);

        public void GetObjectData(IDictionary<string, object?> record)
        {
            for (int i = 0; i < vector.Dimension; i++)
                record[$"{Keys[i]}"] = vector[i];
        }

        public static T Restore(IDictionary<string, object?> record)
        {
            Vector256<double> lanes = default;
            // The cast unboxes, so the record must hold real doubles; a boxed float or int throws.
            for (int i = 0; i < default(T).Dimension; i++)
                lanes = lanes.WithElement(i, (double)record[$"{Keys[i]}"]!);
            return T.Of(lanes);
        }

        // A negative index throws, 4 and up gives 0, and in between the unused lanes supply the
        // zeros: index 2 of a Vector2d is 0.
        internal double At(int index) => IVectorD.Checked(index) < Keys.Length ? vector.Lanes[index] : 0;

        /// <summary>Exactly; an infinite component equals nothing.</summary>
        internal bool Is(object? other) => other is T same && (vector - same).Lanes == Vector256<double>.Zero;

        internal string Text =>
            $"Vector[{string.Join(", ", Enumerable.Range(0, vector.Dimension).Select(i => CommonUtil.Digits(vector[i])))}]";
    }
}
