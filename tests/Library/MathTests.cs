/*
 * Checks the maths library in three ways: against values worked out by hand, against
 * System.Numerics, and by undoing a step to get the start back. The constructor sets the invariant
 * culture before each test, because several expected texts hold a decimal point. Most tests
 * prepare their inputs first and then hand Examples.Hold a table of pairs, the result on the left
 * and the expected value on the right. The matrices Nine and Sixteen are shared between tests, so
 * no test may write to them.
 */
using System.Globalization;
using System.Runtime.Serialization;
using Zenthal.Core;

namespace Marivos.Tests;

public sealed class MathTests
{
    /// <summary>
    /// Entries are given row by row, so 6 is at once X12 and Nine[5]. The numbers differ from each
    /// other, so a swapped row or column shows.
    /// </summary>
    private static readonly Matrix3x3d Nine = new(1, 2, 3, 4, 5, 6, 7, 8, 9);
    /// <summary>
    /// Its rows depend on each other, which makes the determinant zero. The misuse test relies on
    /// that when it expects Invert to refuse it.
    /// </summary>
    private static readonly Matrix4x4d Sixteen = new(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16);

    /// <summary>Numbers are written as the player's country does.</summary>
    public MathTests() => CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

    [Fact]
    public void Numbers_are_compared_hashed_and_written()
    {
        int a = 3;
        int b = 5;
        int c = 1;
        int d = 4;
        int e = 2;
        // Sorts through the references, so the five locals themselves change: 3, 5, 1, 4, 2 become
        // 5, 4, 3, 2, 1.
        CommonUtil.SortDescending(ref a, ref b, ref c, ref d, ref e);
        // Three separate objects of equal value. Only their references can tell which one a tie
        // returns: Max gives the first and Min the second.
        Version[] equals = [new(1, 0), new(1, 0), new(1, 0)];
        var range = new Interval<int>(1, 5);
        // Mod follows a positive divisor: -7 by 3 is 2, where C#'s % gives -1. It also answers
        // where % would throw, giving 5 for 5 by 0. NumberString rounds halves away from zero, so
        // 1500 becomes 2e3 and -25000 becomes -3e4. BinarySearchLocation finds the last item not
        // above the value: in [1, 3, 3, 5], 4 gives 2 and 0 gives -1. The interval includes its
        // upper end, so range < 6 holds and range < 5 does not.
        Examples.Hold(
            ((a, b, c, d, e), (5, 4, 3, 2, 1)),
            ((CommonUtil.Equals(1, 1.0000009f), CommonUtil.Equals(1, 1.000002f), CommonUtil.Equals(0, 1e-9)), (true, false, true)),
            ((CommonUtil.Equals(1 / 0d, 1 / 0d), CommonUtil.Equals(double.NaN, double.NaN)), (true, false)),
            ((CommonUtil.HashCode<int>([]), CommonUtil.HashCode<string?>([null])), (-2128831035, 0x050C5D1F ^ 999983)),
            (
                (CommonUtil.HashCode(new List<int> { 1, 2 }), new Vector2d(1, 2).GetHashCode()),
                (CommonUtil.HashCode(1, 2), CommonUtil.HashCode(1d, 2))
            ),
            ((CommonUtil.Mod(-7, 3), CommonUtil.Mod(5, 0), CommonUtil.Mod(int.MinValue, -1)), (2, 5, 0)),
            (
                string.Join(' ', new[] { 999, 1500, 9999, -25000, int.MinValue }.Select(CommonUtil.NumberString)),
                "999 2e3 1e4 -3e4 -2147483648"
            ),
            (string.Join(' ', new[] { 3.14159, 0.00004, 999.99999, 12345.678 }.Select(CommonUtil.NumberString)), "3.1416 0 1000 1.2346e4"),
            (CommonUtil.NumberString(999.99999f), "1e3"),
            ((ReferenceEquals(CommonUtil.Max(equals), equals[0]), ReferenceEquals(CommonUtil.Min(equals), equals[1])), (true, true)),
            ((range.Contains(5), range < 6, range < 5, 0 < range, range > 0), (true, true, false, true, true)),
            (MathF.Round(NumericsUtil.ApproximateDerivative((float t) => t * t)(3), 3), 6f),
            (string.Join(' ', new[] { 0, 1, 4, 9 }.Select(value => CollectionUtil.BinarySearchLocation([1, 3, 3, 5], value))), "-1 0 2 3"),
            (string.Join(' ', CollectionUtil.CreateList(4, 1, x => x * 2)), "1 2 4 8")
        );
    }

    [Fact]
    public void Interpolations_go_through_their_points()
    {
        // The points are given out of order on purpose: the interpolation has to sort them itself.
        // Beyond the ends it holds the end value, so -3 gives 0 and 7 gives 20, and NaN gives 0.
        var ramp = new LinearInterpolation([new(2, 20), new(0, 0), new(1, 10)]);
        Assert.Equal([5, 15, 20, 0, 20, 0], new[] { 0.5f, 1.5f, 2, -3, 7, float.NaN }.Select(ramp.Eval));
        // Four points of t³ - 2t + 1, again unsorted; at 2 it is 8 - 4 + 1 = 5. Four points fix a
        // single cubic, so both classes must find the same curve.
        Vector2[] cubic = [new(2, 5), new(-1, 2), new(0, 1), new(1, 0)];
        foreach (Interpolation curve in (Interpolation[])[new PolynomialInterpolation(cubic), new PolynomialInterpolation2(cubic)])
        {
            // -1 and 2 are given points, 0.5 lies between them and 3 lies outside. There the curve
            // must go on to 27 - 6 + 1 = 22 instead of stopping at the end value as the linear one
            // does.
            Assert.All([-1, 0.5f, 2, 3], t => Assert.Equal(t * t * t - 2 * t + 1, curve.Eval(t), 0.001f));
            // Must come after the values are checked, since a disposed curve refuses Eval.
            curve.Dispose();
            Assert.Throws<ObjectDisposedException>(() => curve.Eval(0));
        }
    }

    [Fact]
    public void Vectors_of_any_two_sizes_meet_as_if_zeros_followed()
    {
        // Held as the interface, whose operations accept a vector of another size.
        IVectorD flat = new Vector2d(1, 2);
        double[] lent = [1, 2];
        VectorNd copied = new(lent);
        // With ref the vector keeps the array itself, while the plain constructor above copies it.
        // The write to lent[0] below must therefore show in adopted and not in copied.
        VectorNd adopted = new(ref lent);
        lent[0] = 9;
        Dictionary<string, object?> record = [];
        new Vector3d(1, 2, 3).GetObjectData(record);
        // The shorter vector counts as followed by zeros: (1, 2) minus (10, 20, 30) is (-9, -18,
        // -30). The operator == allows a small difference that Equals does not, yet for One / 0 it
        // is == that holds and Equals that fails. When the lower bound exceeds the upper,
        // Vector3d.Clamp ends on the upper, but ClampComponents tests the lower first and stops
        // there, so 1 between 2 and 1 gives 2. AbsComponents leaves int.MinValue alone, because it
        // has no positive counterpart in an int.
        Examples.Hold(
            (flat.Subtract(new Vector3d(10, 20, 30)), new Vector3d(-9, -18, -30)),
            (flat.Add(new VectorNd([1, 1, 1, 1, 1])), new VectorNd([2, 3, 1, 1, 1, 0])),
            (
                (flat.Dot(new Vector3d(3, 4, 5)), flat[5], $"{flat}", $"{copied / 3}"),
                (11d, 0d, "Vector[1, 2]", "VectorNd[0.333333333333333, 0.666666666666667]")
            ),
            ((new Vector2d(1) == new Vector2d(1 + 1e-10), new Vector2d(1).Equals(new Vector2d(1 + 1e-10))), (true, false)),
            ((Vector2d.One / 0 == Vector2d.One / 0, (Vector2d.One / 0).Equals(Vector2d.One / 0)), (true, false)),
            (((-Vector3d.Zero).GetHashCode(), Vector3d.Zero.Normalized().IsNaN), (Vector3d.Zero.GetHashCode(), true)),
            ((Vector3d.Cross(Vector3d.Up, Vector3d.Right), Vector3d.Angle(Vector3d.One, Vector3d.One)), (Vector3d.Back, 0d)),
            (Vector3d.Clamp(Vector3d.Up, Vector3d.One * 5, Vector3d.One), Vector3d.One),
            ((Vector2d.LerpC(default, Vector2d.One, 2), Vector2d.LengthMax(new(3, 4), new(4, 3))), (Vector2d.One, new Vector2d(3, 4))),
            ((string.Concat(record.Keys), Vector3d.Restore(record)), ("XYZ", new Vector3d(1, 2, 3))),
            ((copied - new VectorNd([10, 20, 30]), copied * new VectorNd([4, 5, 6]), adopted[0]), (new VectorNd([-9, -18, -30]), 14d, 9d)),
            (
                string.Join(' ', Enumerable.Range(1, 5).Select(count => VectorFactory.Build(new double[count]).GetType().Name)),
                "VectorNd Vector2d Vector3d Vector4d VectorNd"
            ),
            (VectorNd.Min(new VectorNd([1, -5]), VectorNd.Zero), new VectorNd([0, -5])),
            ((new VectorNd([49]).Inv()[0], new VectorNf([0.0005f]).IsZero, new VectorNd([0.0005]).IsZero), (1d, true, false)),
            (VectorUtil.ClampComponents(new Vector3(5, -5, float.NaN), Vector3.Zero, Vector3.One), new Vector3(1, 0, float.NaN)),
            (VectorUtil.ClampComponents(new Vector2Int(1, 3), new(2, 2), new(1, 1)), new Vector2Int(2, 1)),
            (VectorUtil.AbsComponents(new Vector2Int(int.MinValue, -5)), new Vector2Int(int.MinValue, 5)),
            (VectorUtil.Bounds([Vector3.Zero, new(2, 4, 6)]), new Bounds(new(1, 2, 3), new(1, 2, 3))),
            (VectorUtil.Bounds([new Vector3Int(1, 1, 1), new(3, 5, 2)]), new BoundsInt(new(1, 1, 1), new(2, 4, 1)))
        );
    }

    [Fact]
    public void Matrices_take_their_kind_from_their_size()
    {
        double[] lent = [1, 2, 3, 4.5];
        // The matrix works on lent itself, so later results can be read from that array.
        var general = new MatrixMxNd(2, 2, lent);
        Dictionary<string, object?> record = [];
        // Has to be recorded before the next line overwrites the matrix. The text goes column by
        // column: columns (1, 3) and (2, 4.5) become "1 3;2 4.5".
        general.GetObjectData(record);
        // Input and output are the same object, so neither operation may read an entry it has
        // already replaced. The square is 7, 11, 16.5, 26.25 row by row, and transposing swaps the
        // middle two.
        general.Multiply(general, general).Transpose(general);
        // Values on both sides of the limit of CoerceZero: 1e-7 and -1e-6 become 0, while 2e-6
        // stays.
        MatrixF small = MatrixFactory.Build(1, 3, [1e-7f, -1e-6f, 2e-6f]);
        small.CoerceZero();
        // 0.1 has no exact binary form, so the trip through float shifts it by about 1.5e-9,
        // enough for == to say no.
        var tenth = new Matrix3x3d { X00 = 0.1 };
        // A 3x3 or 4x4 result takes the fixed type even when it comes from the general one. Equals
        // is not symmetric between the two kinds, and two null matrices are not ==. A row past the
        // end reads as zeros, and so does row -1 through MatrixD. The projections map depth to -1
        // through 1: in the perspective one, z = -1 gives (2 - 3) / 1 = -1 and z = -3 gives (6 -
        // 3) / 3 = 1. The LookAt case looks straight down along its own up vector and must still
        // give a usable rotation.
        Examples.Hold(
            ((record["data"], string.Join(' ', lent)), ((object)"1 3;2 4.5", "7 16.5 11 26.25")),
            ((Nine.Column1, Nine.X12, Nine[5], Nine.Row(3)), (new Vector3d(2, 5, 8), 6d, 6d, Vector3d.Zero)),
            (((Nine * Nine).Row0, ((MatrixD)Nine).Row(-1)), (new Vector3d(30, 36, 42), (IVectorD)Vector3d.Zero)),
            (Matrix3x3d.FromColumns(Nine.Row0, Nine.Row1, Nine.Row2), Nine.Transpose()),
            (Nine.GetHashCode(), CommonUtil.HashCode(Nine.Row0, Nine.Row1, Nine.Row2)),
            ((Vector3d.Right * Nine, Nine * Vector3d.Right, Sixteen * new Vector4d(0, 0, 1)), (Nine.Row0, Nine.Column0, Sixteen.Column2)),
            ((IVectorD)new Vector2d(1, 10) * MatrixFactory.Build(2, 3, [1d, 2, 3, 4, 5, 6]), new Vector3d(41, 52, 63)),
            ((new MatrixMxNd(3, 3).Clone().GetType(), ((MatrixF)(MatrixD)Sixteen).GetType()), (typeof(Matrix3x3d), typeof(Matrix4x4f))),
            ((new MatrixMxNd(3, 3).Equals(Nine * 0), (Nine * 0).Equals(new MatrixMxNd(3, 3))), (true, false)),
            (((MatrixD?)null == (MatrixD?)null, (Matrix3x3d)(Matrix3x3f)tenth == tenth), (false, false)),
            ((small[0], small[1], small[2]), (0f, 0f, 2e-6f)),
            (
                MatrixFactory.Build(
                    3,
                    [
                        [1d, 2],
                        null,
                    ]
                ),
                MatrixFactory.Build(
                    new double[,]
                    {
                        { 1, 2, 0 },
                        { 0, 0, 0 },
                    }
                )
            ),
            ((MatrixFactory.IdentityD(4, 5), MatrixFactory.Diagonal([2d, 3])[3]), ((MatrixD)Matrix4x4d.Identity(5), 3d)),
            ($"{MatrixFactory.Build(2, 2, [1d, 2.5, 10, -3])}", "MatrixUtil 2x2 (Double)\n  1  2.5\n 10   -3"),
            (Matrix4x4d.Perspective(Math.PI / 2, 1, 1, 3), new Matrix4x4d(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, -2, -1, 0, 0, -3, 0)),
            (Matrix4x4f.Orthographic(2, 2, 1, 3), new Matrix4x4f(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, -1, 0, 0, 0, -2, 1)),
            (Matrix4x4d.LookAt(new(0, 5), default, Vector3d.Up), new Matrix4x4d(-1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, -5, 1))
        );
    }

    [Fact]
    public void Transforms_agree_with_those_of_the_runtime()
    {
        // The fixed seed repeats the same draws on each run, so a failure can be reproduced.
        // Adding or moving a draw changes the values after it.
        var luck = new Random(4);
        // Each component lies from -2 up to, but not including, 2.
        Vector3 Any() => new Vector3(luck.NextSingle(), luck.NextSingle(), luck.NextSingle()) * 4 - new Vector3(2);
        for (int round = 0; round < 100; round++)
        {
            Vector3 a = Any();
            Vector3 b = Any();
            Vector3 c = Any();
            Matrix4x4 turned = Matrix4x4.CreateRotationX(a.X) * Matrix4x4.CreateRotationY(a.Y) * Matrix4x4.CreateRotationZ(a.Z);
            Same(turned, Matrix4x4d.RotationX(a.X) * Matrix4x4d.RotationY(a.Y) * Matrix4x4d.RotationZ(a.Z));
            Same(turned, Matrix4x4f.RotationX(a.X) * Matrix4x4f.RotationY(a.Y) * Matrix4x4f.RotationZ(a.Z));
            // The runtime needs an axis of length 1, while Rotation is given the raw one and must
            // normalise it itself.
            Same(Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(a), b.X), Matrix4x4d.Rotation(a, b.X));
            Same(Matrix4x4.CreateScale(a) * Matrix4x4.CreateTranslation(b), Matrix4x4d.Scale(a) * Matrix4x4d.Translation(b));
            Same(Matrix4x4.CreateLookAt(a, b, c), Matrix4x4d.LookAt(a, b, c));
            // CreateWorld places an object and LookAt goes the other way, from world to viewer, so
            // one must equal the inverse of the other. CreateWorld takes a direction, hence b - a.
            Same(Matrix4x4.CreateWorld(a, b - a, c), Matrix4x4f.LookAt(a, b, c).Invert());
        }

        // Float matrices are converted to double when passed, so one helper serves both kinds.
        static void Same(Matrix4x4 known, Matrix4x4d ours)
        {
            // Index 6 is row 1, column 2. This also pins the flat index to row order.
            for (int i = 0; i < 16; i++)
                Assert.Equal(known[i / 4, i % 4], ours[i], 0.001);
        }
    }

    [Fact]
    public void Misuse_is_told_plainly()
    {
        // Not square, so that a product with itself, a sum with its transpose and an output of its
        // own shape each have a size to complain about.
        MatrixD wide = MatrixFactory.ZeroD(2, 3);
        (Func<object> Call, string? Parameter, string Message)[] faults =
        [
            (() => Vector2d.One[-1], "index", "The index must be positive."),
            (() => VectorFactory.Build([]), "values", "A vector needs at least one dimension."),
            (() => CommonUtil.HashCode((int[])null!), "values", ""),
            (() => wide[6], "index", "The index must be between 0 (inclusive) and rows*columns = 6"),
            (() => wide[5, 7], "row", "The row must be between 0 (inclusive) and 2"),
            (() => wide * wide, null, "The amount of columns of the left"),
            (() => wide + wide.Transpose(), "other", "The other matrix has the wrong size (Size: 3x2, Required: 2x3"),
            (() => wide.Transpose(wide), null, "The output matrix has the wrong size (Size: 2x3, Required: 3x2"),
            (() => wide * (IVectorD)Vector2d.One, "right", "The dimension of the vector must match the amount of columns"),
            (() => Nine.Row(-1), "r", "The row index must be positive."),
            (() => MatrixFactory.ZeroF(0, 0), "rows", "At least one row is required."),
            (() => MatrixFactory.Build(0, 5, Array.Empty<double>()), "rows", "A matrix needs at least one row."),
            (() => MatrixFactory.Build(2, 3, new double[5]), "data", "The data doesn't match the dimension of the matrix.."),
            (() => MatrixFactory.Build(3, [new double[4]]), "rows", "No row can be longer"),
            (() => Sixteen.Invert(), null, "Matrix is singular"),
            (() => Matrix4x4f.Scale(new Vector3(1, 1, 5e-7f)).Invert(), null, "MatrixUtil is singular"),
            (() => new Interval<int>(3, 2), "max", "Max needs to be larger"),
            (() => new LinearPolyline().GetPoint(0), null, "The polyline has no points"),
            (() => new LinearPolyline(Vector3.Zero, Vector3.UnitX).GetPoint(1.5f), "position", ""),
        ];
        // Assert.All goes through the whole table before it reports, so one run shows each wrong
        // message.
        Assert.All(
            faults,
            fault =>
            {
                var thrown = Assert.ThrowsAny<Exception>(fault.Call);
                // Only the beginning is compared, since ArgumentException adds the parameter name
                // to its message. An empty expected text accepts any message.
                Assert.StartsWith(fault.Message, thrown.Message);
                // An exception of another kind yields null here, which is what the rows without a
                // parameter expect.
                Assert.Equal(fault.Parameter, (thrown as ArgumentException)?.ParamName);
            }
        );
    }

    /// <summary>
    /// Columns are split by semicolons and their rows by blanks, so "1 3;2" lacks a row in column
    /// 1, and "1 3" has one column where two are declared. The cases with int.MaxValue rows must
    /// end in the same SerializationException, not in an overflow or a huge allocation.
    /// </summary>
    [Theory]
    [InlineData(2, "1 3;2", "rows on column 1")]
    [InlineData(2, "1 x;2 4", "row 1 and column 0")]
    [InlineData(2, "1 3", "amount of columns")]
    [InlineData(int.MaxValue, "1;2", "rows on column 0")]
    [InlineData(int.MaxValue, null, "without its data")]
    public void A_damaged_matrix_is_refused(int rows, string? data, string complaint) =>
        Assert.Contains(
            complaint,
            Assert
                .Throws<SerializationException>(() =>
                    MatrixD.Restore(
                        new Dictionary<string, object?>
                        {
                            ["rows"] = rows,
                            ["columns"] = 2,
                            ["data"] = data,
                        }
                    )
                )
                .Message
        );

    [Fact]
    public void Any_matrix_comes_back_from_its_record_and_from_its_inverse()
    {
        var luck = new Random(3);
        // Even rounds take 4x4, so at least a hundred inverses are tried. Odd rounds draw 1 to 5
        // for each side, because Next leaves out its upper bound.
        for (int round = 0; round < 200; round++)
        {
            (int rows, int columns) = round % 2 == 0 ? (4, 4) : (luck.Next(1, 6), luck.Next(1, 6));
            MatrixD matrix = MatrixFactory.Build(
                rows,
                columns,
                [.. Enumerable.Range(0, rows * columns).Select(_ => luck.NextDouble() - 0.5)]
            );
            Dictionary<string, object?> record = [];
            matrix.GetObjectData(record);
            Assert.Equal(matrix, MatrixD.Restore(record));
            // Depends on the factory returning Matrix4x4d for this size. If it returned the
            // general kind, the inverse would go unchecked and the test would still pass.
            if (matrix is Matrix4x4d square)
                Assert.Equal(Matrix4x4d.Identity(), square * square.Invert());
        }
    }
}
