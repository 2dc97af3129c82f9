namespace Marivos.Tests;

/// <summary>Each puppet that a table names knows the movements that the rules ask of its kind.</summary>
public sealed class MotionNameTests() : Demands("C")
{
    private static readonly Dictionary<EmployeeType, string> AtWork = new()
    {
        [EmployeeType.Waiter] = "back_idle back_sitidle back_walk back_serve front_sitidle front_walk front_serve",
        [EmployeeType.Chef] = "back_idle back_walk back_drinks back_meal front_walk front_serve",
        [EmployeeType.Cashier] = "back_idle back_walk back_juice front_walk front_click front_write front_cashregister",
        [EmployeeType.Salesman] = "back_bowing back_promote back_records front_bowing front_promote front_records",
        [EmployeeType.Cleaner] = "front_floor front_walk side_floor side_idle side_walk",
        [EmployeeType.GymCoach] =
            "back_check back_encourage back_idle back_jumpingjack back_talk front_check front_encourage " + "front_jumpingjack front_talk",
        [EmployeeType.Singer] = "front_sing front_swinging front_wave",
        [EmployeeType.Dealer] = "front_licensing",
        [EmployeeType.Performer] = "back_idle back_playpiano back_walk front_walk",
        [EmployeeType.Chiropractor] = "back_idle back_massaging back_walk",
        [EmployeeType.Engineer] = "back_idle back_walk back_check front_walk",
    };

    [Fact]
    public void Passengers_can_do_all_that_the_rooms_offer()
    {
        string[] both = [" tablesoccer", .. "food idle juice read sit walk walk_cinema sidesit sitplay take sing jushou money".Split(' ')];
        string[] back = [" playbowling", .. "ask sit_cinema washhand spining standplay playsquash".Split(' ')];
        string[] front = "lie run weightlifting jumpingjack halfrecline dance popdance huladance stepdance shot".Split(' ');
        foreach (VisitorConfig role in Rows<VisitorConfig>("VisitorConfig"))
            Knows(
                role.SkName,
                [.. both.Concat(back).Select(name => "back_" + name), .. both.Concat(front).Select(name => "front_" + name)]
            );
    }

    [Fact]
    public void Staff_can_do_their_work_in_every_uniform()
    {
        foreach (
            var look in Rows<EmployeeUpgradeConfig>("EmployeeUpgrade")
                .SelectMany(member => member.Upgrades.Select(level => (level.SkName, member.EType)))
                .Distinct()
        )
            Knows(look.SkName, ["front_idle", "front_handsup", .. AtWork[look.EType].Split(' ')]);
        foreach (OfflineLvUpConfig assistant in Assets.OfflineLvUpConfigs.Values)
            Knows(assistant.NameKey, ["animation"]);
    }

    private void Knows(string puppet, string[] motions) =>
        MustHave(motions.Where(Get<Catalogue>().Make<Puppet>(puppet).Has), motions, puppet);
}
