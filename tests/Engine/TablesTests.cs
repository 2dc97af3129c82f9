/*
 * Makes sure that Tables refuses faulty JSON with a message naming the exact place, fills in
 * defaults, and keeps replaced data to one game. Each test puts its own JSON under a table's name
 * with Replace and then reads it, as a list of rows through Rows or as a single object through
 * Read. The name given to Replace is also how the messages begin.
 */
namespace Marivos.Tests;

public sealed class TablesTests
{
    [Theory]
    [InlineData("""[{"Type":0,"Value":1,"Valeu":2}]""", "Skills[0]: there is no column Valeu")]
    [InlineData("""[{"Value":1,"Type":0},{"Type":0}]""", "Skills[1]: the column Value is missing")]
    [InlineData("""[{"Type":0,"Value":1,"Type":1}]""", "Skills[0]: the column Type stands twice")]
    [InlineData("""[{"Type":9,"Value":1}]""", "Skills[0].Type: a EmployeeSkill is wanted")]
    [InlineData("""[{"Type":3000000000,"Value":1}]""", "Skills[0].Type: a whole number")]
    [InlineData("""[{"Type":0,"Value":"1"}]""", "Skills[0].Value: a number")]
    [InlineData("""[null]""", "Skills[0]: a row")]
    [InlineData("""{}""", "Skills: a list")]
    [InlineData("""[{"Type":0,"Value":1},""", "Skills: ")]
    [InlineData("", "Skills: ")]
    public void A_faulty_table_is_refused_with_row_and_column(string json, string message)
    {
        var tables = new Tables(GameContent.Assembly);
        // Replace must accept even broken JSON; the exception is expected from Rows, on reading.
        tables.Replace("Skills", json);
        // Only the beginning is compared: for JSON that can't be parsed, no more than the table's
        // name is fixed here.
        Assert.StartsWith(message, Assert.Throws<InvalidDataException>(() => tables.Rows<EmployeeSkillInfo>("Skills")).Message);
    }

    [Fact]
    public void A_plan_may_leave_out_what_has_a_default()
    {
        HauntPlan haunt = Plan("""{"Places":[{"Cell":[1,2.5],"Face":3,"Does":["dance"],"To":[4,5]}],"Name":"Bar","Attire":"Swim"}""");
        // Full is not in the text and takes its default of 1, as Pace does below, while Crew stays
        // null.
        Assert.Equal(("Bar", 1, Attire.Swim), (haunt.Name, haunt.Full, haunt.Attire));
        Assert.True(haunt.Places is [{ Cell: { X: 1, Y: 2.5f }, Face: 3, Does: ["dance"], To: { X: 4, Y: 5 }, Pace: 1, Crew: null }]);
    }

    [Theory]
    [InlineData("""{"Name":"Bar"}""", "Haunt: the column Places is missing")]
    [InlineData("""{"Name":"Bar","Places":[{"Cell":[1]}]}""", "Haunt.Places[0].Cell: a pair of numbers is wanted")]
    [InlineData("""{"Name":"Bar","Places":[],"Attire":"3"}""", "Haunt.Attire: a Attire is wanted")]
    public void A_faulty_plan_is_refused_with_the_place(string json, string message) =>
        Assert.Equal(message, Assert.Throws<InvalidDataException>(() => Plan(json)).Message);

    private static HauntPlan Plan(string json)
    {
        var tables = new Tables(GameContent.Assembly);
        tables.Replace("Haunt", json);
        return tables.Read<HauntPlan>("Haunt");
    }

    [Fact]
    public void Games_share_a_parsed_table_but_not_a_replaced_one()
    {
        Tables one = new(GameContent.Assembly);
        Tables other = new(GameContent.Assembly);
        IReadOnlyList<BehaviorTimeInfo> shipped = one.Rows<BehaviorTimeInfo>("AnimationConfig");
        one.Replace("AnimationConfig", """[{"Value":[3,5],"Id":7}]""");
        Assert.True(one.Rows<BehaviorTimeInfo>("AnimationConfig") is [{ Id: 7, Value: [3, 5] }]);
        // The same object, not merely an equal one: the shipped table is parsed once for both
        // games, and the replacement in one must not reach the other.
        Assert.Same(shipped, other.Rows<BehaviorTimeInfo>("AnimationConfig"));
    }
}
