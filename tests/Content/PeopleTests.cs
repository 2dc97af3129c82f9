using Marivos.Workshop;

namespace Marivos.Tests;

public sealed class PeopleTests
{
    private const string OfPassengers =
        "back_ask,back_food,back_idle,back_juice,back_read,back_sit,back_sit_cinema,back_walk,back_walk_cinema,back_washhand,back_spining,"
        + "back_sidesit,back_sitplay,back_ tablesoccer,back_take,back_standplay,back_sing,back_jushou,back_money,front_lie,front_run,"
        + "front_weightlifting,front_jumpingjack,front_halfrecline,front_dance,front_popdance,front_huladance,front_stepdance,"
        + "back_ playbowling,back_playsquash,front_shot";

    private const string OfStaff =
        "front_idle,back_sitidle,back_walk,back_serve,back_drinks,back_meal,back_juice,front_click,front_write,front_cashregister,"
        + "front_bowing,front_promote,front_records,side_floor,back_check,front_encourage,front_jumpingjack,front_talk,back_playpiano,"
        + "front_sing,front_swinging,front_wave,front_licensing,back_massaging,front_standidle,front_handsup";

    [Fact]
    public void Everybody_in_the_tables_has_a_puppet_that_knows_the_movements_of_the_rules_and_passengers_have_portraits()
    {
        using var robot = new HeadlessRobot();
        Catalogue catalogue = robot.Get<Catalogue>();
        var passengers = catalogue.Tables.Rows<VisitorConfig>("VisitorConfig");
        var staff = catalogue.Tables.Rows<EmployeeUpgradeConfig>("EmployeeUpgrade").SelectMany(row => row.Upgrades);
        Knows(passengers.Select(row => row.SkName), OfPassengers);
        Knows(staff.Select(level => level.SkName).Distinct(), OfStaff);
        Assert.All(
            passengers,
            row =>
                Assert.All(
                    (string[])[row.HeadIcon, $"img_pop_head_{(int)row.RoleType}", $"img_photo_{(int)row.RoleType}_default"],
                    name => Assert.True(catalogue.Pictures.Has(name), name)
                )
        );

        void Knows(IEnumerable<string> puppets, string names) =>
            Assert.All(
                puppets.Select(catalogue.Make<Puppet>),
                puppet => Assert.DoesNotContain(names.Split(','), name => !puppet.Has(name))
            );
    }

    [Fact]
    public void All_that_is_held_has_a_model()
    {
        var props = Repertoires.Motions.SelectMany(motion => motion.Props).Select(prop => prop.Name);
        var own = Everybody().Select(figure => figure.Held).OfType<string>();
        Assert.DoesNotContain(props.Concat(own).Distinct(), name => PropModels.Make(name) == null);
    }

    /// <summary>Pictures are found by the figure's name, and files in the cache by the fingerprint.</summary>
    [Fact]
    public void People_who_look_different_share_no_name_and_no_fingerprint()
    {
        var all = Everybody()
            .Select(figure => (figure.Name, Print: figure.Part(BodyPart.Torso, default)!.Fingerprint()))
            .Distinct()
            .ToList();
        Assert.Equal(all.Count, all.DistinctBy(one => one.Name).Count());
        Assert.Equal(3, all.Where(one => one.Name is "Singer_1" or "Singer_2" or "Singer_3").DistinctBy(one => one.Print).Count());
    }

    [Fact]
    public void Long_hair_has_its_part_and_nobody_else_an_empty_one() =>
        Assert.All(
            Enum.GetValues<Hair>(),
            hair =>
            {
                var look = new Look("Guest") { Hair = hair };
                Recipe? tail = new ClayFigure(Repertoires.Passengers, look).Part(BodyPart.Tail, default);
                Assert.Equal(new HeadModel(look, Expression.Calm, face: true).Tail.Count > 0, tail != null);
            }
        );

    [Fact]
    public void A_picture_for_the_mirror_is_lit_from_the_other_side()
    {
        Lump[] ball = [new Lump(new Vector3(0.5f)).Ball(default, 0.1f).Seal()];
        Assert.True(LeftOverRight(Viewpoint.Front) > 1.1);
        Assert.True(LeftOverRight(Viewpoint.Front with { Mirrored = true }) < 0.9);

        double LeftOverRight(Viewpoint eye)
        {
            Bitmap picture = LumpBaker.Bake(eye, 100, default, ball);
            double Green(int right) => picture.Pixels[((int)picture.Origin.Y * picture.Width + (int)picture.Origin.X + right) * 4 + 1];
            return Green(-7) / Green(6);
        }
    }

    private static List<Figure> Everybody()
    {
        using var robot = new HeadlessRobot();
        Catalogue catalogue = robot.Get<Catalogue>();
        return
        [
            .. from label in (string[])[PeopleTemplates.PassengerLabel, PeopleTemplates.StaffLabel, PeopleTemplates.ExtraLabel]
            from address in catalogue.Under(label)
            let figure = catalogue.Figure(address)!
            from number in Enumerable.Range(-1, address.StartsWith("Visitor_49") ? 25 : 1)
            from attire in Enum.GetValues<Attire>()
            select figure.Variant(number, attire),
        ];
    }
}
