namespace Marivos.Tests;

public sealed class UtilsTests
{
    [Theory]
    [InlineData("1.10", "1.9", 1)]
    [InlineData("1.2", "1.2.1", -1)]
    [InlineData("1.2.0", "1.2", 0)]
    [InlineData("", "3", 0)]
    public void Versions_are_compared_number_by_number(string first, string second, int order) =>
        Assert.Equal(order, Utils.CompareVersion(first, second));

    [Fact]
    public void Luck_follows_its_weights()
    {
        using var robot = new HeadlessRobot();
        foreach (
            (Func<bool> comesTrue, double share) in ((Func<bool>, double)[])
                [
                    (() => Utils.JudgeProbability(0), 1 / 101.0),
                    (() => Utils.JudgeProbability(150), 1),
                    (() => Utils.GetRandomByListArr([1, 3]) == 1, 0.75),
                    (() => Utils.GetRandomByListArr([0, 0]) == 0, 1),
                    (() => Utils.SelectOptionByWeight(["a", "b"], [1f, 4f], "") == "b", 0.8),
                    (() => Utils.SelectOptionByWeight(["a", "b"], [0, 0], "") == "a", 1),
                    (() => Utils.RandomNum(1, 3, 0) == 2, 0.5),
                    (() => Utils.RandomNum(2, 3, 2) == 2, 1),
                    (() => Utils.RandomNum(4, 4, repeat: false).Distinct().Count() == 4, 1),
                    (() => Shuffled(1, 2)[0] == 2, 0.5),
                    (() => Shuffled(1, 2, 3)[2] != 3, 1),
                ]
        )
            Assert.Equal(share, Enumerable.Range(0, 4000).Count(_ => comesTrue()) / 4000.0, Math.Min(share, 1 - share) * 0.1 + 0.004);

        HashSet<int> bag = [];
        List<int> drawn = [.. Utils.RandomNum(bag, 3, 5), .. Utils.RandomNum(bag, 7, 5)];
        Assert.All(drawn.Chunk(5), round => Assert.Equal([0, 1, 2, 3, 4], round.Order()));

        static int[] Shuffled(params int[] numbers)
        {
            Utils.ListRandom(numbers);
            return numbers;
        }
    }

    [Fact]
    public void A_point_finds_the_front_most_thing_of_a_kind_whatever_else_covers_it()
    {
        using var robot = new HeadlessRobot();
        var stage = robot.Get<Stage>();
        Button near = Square(-1, Pass.Things);
        Button far = Square(5, Pass.Things);
        Button bubble = Square(9, Pass.Marks);
        Button below = Square(0, Pass.Things);
        Button above = Square(0, Pass.Things);
        stage.World.Add(new Node { Children = [far, near, bubble] });
        stage.Canvas.Add(
            new Box
            {
                Children =
                [
                    below,
                    above,
                    new Box
                    {
                        Width = 9,
                        Height = 9,
                        CatchesTaps = true,
                    },
                ],
            }
        );
        Assert.Same(near, Utils.NGUIHitted<Button>(Pass.Things, Vector2.Zero));
        Assert.Same(bubble, Utils.NGUIHitted<Button>(Pass.Marks, Vector2.Zero));
        Assert.Null(Utils.NGUIHitted<Button>(Pass.Marks, new Vector2(50, 0)));
        Assert.Same(above, Utils.UIHitted<Button>(above.ToWorld()));

        static Button Square(double z, Pass pass) =>
            new()
            {
                Width = 4,
                Height = 4,
                Z = z,
                Pass = pass,
            };
    }

    [Fact]
    public void Colours_and_prices_are_read_from_texts()
    {
        Assert.Equal([Colour.Of(0xFF3A3A), Colour.Of(0xFF3A3A)], [Utils.GetColor("FF3A3A"), Utils.GetColor("#FF3A3A")]);
        Assert.Equal("4,99 €", Utils.LocalizedPriceStringFixed("\u200F4,99 €\u200E\n"));
    }
}
