using Marivos.Workshop;

namespace Marivos.Tests;

public sealed class LookTests
{
    /// <summary>Heads and bodies are baked from half a look each. A model that comes to need more must be given it there.</summary>
    [Fact]
    public void HalfALookMakesTheSameHeadAndTheSameBodyAsTheWhole()
    {
        IEnumerable<Look> guests = PassengerLooks.Ordinary.Values.SelectMany(names => names).Select(Cast.Who);
        foreach (Look look in guests.Concat(PassengerLooks.Named.Values))
        {
            Assert.True(Head(look).SequenceEqual(Head(look.AboveTheNeck())), $"The head of {look.Name}");
            Assert.True(Body(look).SequenceEqual(Body(look.BelowTheNeck())), $"The body of {look.Name}");
        }

        static byte[] Head(Look look) => Glance(new HeadModel(look, Expression.Calm, face: true).Front);

        static byte[] Body(Look look) =>
            new BodyModel(look) is var body ? Glance([.. body.Torso(), .. body.Hips(), .. body.Arm(1), .. body.Leg(1)]) : [];

        static byte[] Glance(IEnumerable<Lump> lumps) => LumpBaker.Bake(Viewpoint.Front, 28, default, lumps).Pixels;
    }
}
