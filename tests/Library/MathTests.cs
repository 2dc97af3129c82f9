using System.Runtime.Serialization;
using Zenthal.Core;

namespace Marivos.Tests;

public sealed class MathTests
{
    private static readonly Matrix3x3d Nine = new(1, 2, 3, 4, 5, 6, 7, 8, 9);

    [Fact]
    public void Examples_hold()
    {
        IVectorD flat = new Vector2d(1, 2);
        (int a, int b, int c, int d, int e) = (3, 5, 1, 4, 2);
        CommonUtil.SortDescending(ref a, ref b, ref c, ref d, ref e);
        Vector2[] parabola = [new(0, 1), new(1, 2), new(2, 5)];
        var ramp = new LinearInterpolation([new(2, 20), new(0, 0), new(1, 10)]);
        (object Is, object Should)[] examples =
        [
            ((a, b, c, d, e), (5, 4, 3, 2, 1)), (CommonUtil.HashCode<int>(), -2128831035),
            ((CommonUtil.Mod(-7, 3), CommonUtil.Mod(5, 0), CommonUtil.Mod(int.MinValue, -1)), (2, 5, 0)),
            (string.Join(' ', new[] { 999, 1500, -25000, int.MinValue }.Select(CommonUtil.NumberString)), "999 2e3 -3e4 -2147483648"),
            ((CommonUtil.NumberString(999.99999), CommonUtil.NumberString(999.99999f)), ("1000", "1e3")),
            (string.Join(' ', new[] { 0, 1, 4, 9 }.Select(value => CollectionUtil.BinarySearchLocation([1, 3, 3, 5], value))), "-1 0 2 3"),
            (string.Join(' ', CollectionUtil.CreateArray(4, 1, x => x * 2)), "1 2 4 8"),
            ((ramp.Eval(1.5f), ramp.Eval(7), ramp.Eval(float.NaN)), (15f, 20f, 0f)),
            ((MathF.Round(new PolynomialInterpolation(parabola).Eval(3), 3), new PolynomialInterpolation2(parabola).Eval(3)), (10f, 10f)),
            (flat.Subtract(new Vector3d(10, 20, 30)), new Vector3d(-9, -18, -30)), (flat.Dot(new Vector3d(3, 4, 5)), 11d),
            (flat.Add(new VectorNd([1, 1, 1, 1, 1])), new VectorNd([2, 3, 1, 1, 1, 0])), (flat[5], 0d), ($"{flat}", "Vector[1, 2]"),
            ((new Vector2d(1) == new Vector2d(1 + 1e-10), new Vector2d(1).Equals(new Vector2d(1 + 1e-10))), (true, false)),
            ((-Vector3d.Zero).GetHashCode(), Vector3d.Zero.GetHashCode()), (Vector3d.Cross(Vector3d.Up, Vector3d.Right), Vector3d.Back),
            (Vector3d.Clamp(Vector3d.Up, Vector3d.One * 5, Vector3d.One), Vector3d.One),
            (Vector3d.Angle(Vector3d.One, Vector3d.One), 0d),
            (VectorNd.Min(new VectorNd([1, -5]), VectorNd.Zero), new VectorNd([0, -5])),
            ((new VectorNf([0.0005f]).IsZero, new VectorNd([0.0005]).IsZero), (true, false)),
            (VectorUtil.ClampComponents(new Vector3(5, -5, 0.5f), Vector3.Zero, Vector3.One), new Vector3(1, 0, 0.5f)),
            (VectorUtil.Bounds([new Vector3Int(1, 1, 1), new(3, 5, 2)]), new BoundsInt(new(1, 1, 1), new(2, 4, 1))),
            ((Nine.Column1, Nine.X12, Nine.Row(3), (Nine * Nine).Row0),
                (new Vector3d(2, 5, 8), 6d, Vector3d.Zero, new Vector3d(30, 36, 42))),
            ((Vector3d.Right * Nine, Nine * Vector3d.Right), (Nine.Row0, Nine.Column0)),
            ((new MatrixMxNd(3, 3).Clone().GetType(), new MatrixMxNd(3, 3).Equals(Nine * 0), (Nine * 0).Equals(new MatrixMxNd(3, 3))),
                (typeof(Matrix3x3d), true, false)),
            (MatrixFactory.Build(2, [[1d, 2], null]), MatrixFactory.Build(new double[,] { { 1, 2 }, { 0, 0 } })),
            ($"{MatrixFactory.Build(2, 2, [1d, 25, 100, -3])}", "MatrixUtil 2x2 (Double)\n   1  25\n 100  -3"),
            (Matrix4x4d.Perspective(Math.PI / 2, 1, 1, 3), new Matrix4x4d(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, -2, -1, 0, 0, -3, 0)),
            (Matrix4x4f.Orthographic(2, 2, 1, 3), new Matrix4x4f(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, -1, 0, 0, 0, -2, 1)),
            (Matrix4x4d.LookAt(new(0, 5), default, Vector3d.Up), new Matrix4x4d(-1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, 0, -5, 1)),
            (Vector4.UnitX * Matrix4x4f.RotationZ(MathF.PI / 2) * Matrix4x4f.Identity(2) is { Y: 2 }, true),
        ];
        Assert.All(examples, example => Assert.Equal(example.Should, example.Is));
    }

    [Fact]
    public void Misuse_is_told_plainly()
    {
        MatrixD wide = MatrixFactory.ZeroD(2, 3);
        (Func<object> Call, string Message)[] faults =
        [
            (() => Vector2d.One[-1], "The index must be positive."),
                (() => VectorFactory.Build([]), "A vector needs at least one dimension."),
            (() => wide[5, 7], "The row must be between 0 (inclusive) and 2"), (() => wide * wide, "The amount of columns of the left"),
            (() => wide + wide.Transpose(), "The other matrix has the wrong size (Size: 3x2, Required: 2x3"),
            (() => MatrixFactory.Build(0, 5, Array.Empty<double>()), "A matrix needs at least one row."),
            (() => Matrix4x4f.Scale(new Vector3(1, 1, 5e-7f)).Invert(), "MatrixUtil is singular"),
            (() => new Interval<int>(3, 2), "Max needs to be larger"),
                (() => new LinearPolyline().GetPoint(0), "The polyline has no points"),
        ];
        Assert.All(faults, fault => Assert.StartsWith(fault.Message, Assert.ThrowsAny<Exception>(fault.Call).Message));
    }

    [Theory]
    [InlineData(2, "1 3;2", "rows on column 1")]
    [InlineData(2, "1 x;2 4", "row 1 and column 0")]
    [InlineData(2, "1 3", "amount of columns")]
    [InlineData(int.MaxValue, "1;2", "rows on column 0")]
    [InlineData(int.MaxValue, null, "without its data")]
    public void A_damaged_matrix_is_refused(int rows, string? data, string complaint) => Assert.Contains(complaint,
        Assert.Throws<SerializationException>(() =>
            MatrixD.Restore(new Dictionary<string, object?> { ["rows"] = rows, ["columns"] = 2, ["data"] = data })).Message);

    [Fact]
    public void Any_matrix_comes_back_from_its_record_and_from_its_inverse()
    {
        var luck = new Random(3);
        for (int round = 0; round < 200; round++)
        {
            (int rows, int columns) = round % 2 == 0 ? (4, 4) : (luck.Next(1, 6), luck.Next(1, 6));
            MatrixD matrix = MatrixFactory.Build(rows, columns,
                [.. Enumerable.Range(0, rows * columns).Select(_ => luck.NextDouble() - 0.5)]);
            Dictionary<string, object?> record = [];
            matrix.GetObjectData(record);
            Assert.Equal(matrix, MatrixD.Restore(record));
            if (matrix is Matrix4x4d square)
                Assert.Equal(Matrix4x4d.Identity(), square * square.Invert());
        }
    }
}
