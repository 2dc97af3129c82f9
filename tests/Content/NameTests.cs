using System.Text.RegularExpressions;

namespace Marivos.Tests;

/// <summary>Whatever a table or the code asks for by name exists.</summary>
public sealed partial class NameTests
{
    /// <summary>How many values the code fills into a text. All other texts take none.</summary>
    private static readonly (int Count, string Ids)[] Arguments =
    [
        (
            1,
            """
            Purchase_des_left Purchase_des_piggybank Hull_des_samesaving
            Accelerate_des_accelerating Build_text_Unlock Destination_des_destination Diy_des_Grade Event_des_discover
            Event_des_landscape Event_des_landscape2 Event_des_landscape3 Event_des_appear Event_des_problem2 Event_des_reward
            Facilities_des_describe3 Facilities_des_describe4 Gift_des_discount Hangup_des_time Manage_des_lobbymanager
            Manage_button_time Manage_des_remainder Map_des_grade Map_des_time Map_button_cost Port_des_prompt Portrait_des_lackof
            Signin_des_days Staff_des_appearance Upgrade_des_hull VisitorEvent_400003 Taskdes_type0 Taskdes_type1
            Taskdes_type4 Taskdes_type6 Taskdes_type7 Taskdes_type11 Taskdes_type12 Taskdes_type13 Taskdes_type14 Taskdes_type15
            Port_des_return Unit_text_hours Unit_text_minutes Unit_text_seconds Unit_text_percent
            Advertisement_des_getfuel Advertisement_des_surplus Main_des_text2
            """
        ),
        (
            2,
            """
            Accelerate_des_full Destination_text_time Unit_text_join Event_des2_box Gift_des_time Passenger_des_tips2 Taskdes_type3
            Taskdes_type9 Main_des_refuel Main_des_Discord Diy_des_supply
            """
        ),
        (
            3,
            """
            Event_des_problem Hangup_des_describe Hangup_des_describe3 Taskdes_type10
            """
        ),
    ];

    [Fact]
    public void Every_name_has_its_asset()
    {
        using var robot = new HeadlessRobot();
        string[] missing =
        [
            .. new WantedNames(robot.Get<AssetsManager>(), robot.Get<Tables>())
                .Askers.Where(wanted => !Exists(robot, wanted.Key.Kind, wanted.Key.Name))
                .Select(wanted => $"There is no {wanted.Key.Kind} {wanted.Key.Name}, wanted by {wanted.Value}"),
        ];
        if (missing.Length > 0)
            Assert.Fail(string.Join('\n', missing));
    }

    [Fact]
    public void A_text_has_a_place_for_each_value_that_the_code_fills_in()
    {
        using var robot = new HeadlessRobot();
        Dictionary<string, int> counts = Arguments
            .SelectMany(group => Word().Matches(group.Ids).Select(id => (id.Value, group.Count)))
            .ToDictionary();
        foreach (EmployeeUpgradeConfig member in robot.Get<Tables>().Rows<EmployeeUpgradeConfig>("EmployeeUpgrade"))
            counts[member.DesKey] = 2 * member.Upgrades[0].Skill.Count;
        string english = File.ReadAllText(Path.Combine(WantedNames.Root, "src/Content/Texts/English.json"));
        var texts = JsonUtils.ToObject<Dictionary<string, string>>(english)!;
        Assert.Empty(counts.Keys.Except(texts.Keys));
        Assert.Empty(
            from text in texts
            let places = Placeholder().Matches(text.Value).Select(place => int.Parse(place.Groups[1].Value)).ToHashSet()
            where string.IsNullOrWhiteSpace(text.Value) || !places.SetEquals(Enumerable.Range(0, counts.GetValueOrDefault(text.Key)))
            select $"{text.Key} is given {counts.GetValueOrDefault(text.Key)} values: {text.Value}"
        );
    }

    private static bool Exists(Robot robot, Asset kind, string name) =>
        kind switch
        {
            Asset.Picture => robot.Get<Pictures>().Has(name),
            Asset.Puppet or Asset.Template => robot.Get<Catalogue>().Has(name),
            Asset.Scenery => robot.Get<AssetsManager>().GetSpecialSceneryPrefab(name) != null,
            Asset.View => robot.Get<AssetsManager>().GetViewPrefab(name) != null,
            Asset.Sound => robot.Get<Sounds>().Has(name),
            _ => I18n.GetTextOrNull(name) != null,
        };

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    [GeneratedRegex(@"\{(\d)")]
    private static partial Regex Placeholder();
}
