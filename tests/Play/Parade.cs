namespace Marivos.Play;

/// <summary>A full first deck under the main screen, on which a hundred guests or more walk and nobody begins anything new.</summary>
public static class Parade
{
    public const float FrameTime = 1 / 60f;

    private const float LongFrame = 0.1f;

    /// <summary>With all rooms of the first deck at their best, and a hundred guests who go about their day.</summary>
    public static Game FullShip(Machine machine, bool atSea)
    {
        Game game = Game.WithoutScene(machine);
        game.Get<MarivosSaveModel>().PropertySaveData.Oil = 1; // so that its clock runs too
        if (atSea)
            PutToSea(game);
        DeckPages.Full(Pelorn.LifetimeScope.Running);
        GiftManager.I.InitDailyGift(); // with those of the level, every offer's clock runs
        GiftManager.I.InitGiftActivity();
        ShopADManager.I.StartMoneyCD();

        // The dots of the gift bar pop once at the real pace, which paints their smallest letters.
        GiftCon offers = game.Get<Stage>().Canvas.All<GiftCon>().Single();
        offers.AnimaBtnClick();
        Play(game, 0.5f);
        offers.GiftConHideBtnClick();
        Play(game, 29.5f, LongFrame); // until all that is kept for use again has been made: spare guests, clouds, digits
        return game;
    }

    /// <summary>Before the scene is built.</summary>
    public static void PutToSea(Game game)
    {
        SailingSaveData voyage = game.Get<MarivosSaveModel>().SailingSaveData;
        voyage.isFirstSail = false;
        voyage.EndPort = PortType.Boston;
        voyage.IsAtWharf = false;
        voyage.DuaTime = 3000;
    }

    /// <summary>The same walk once before, so that nobody comes into view for the first time and needs a picture.</summary>
    public static void Rehearse(Game game)
    {
        SetOut(game);
        Play(game, 12, LongFrame);
        ShopADManager.I.StartMoneyCD(); // or it would run out in the midst of the real one
    }

    /// <summary>Clears the rooms and sends everybody to the far end of the deck, slowly enough to take twenty seconds.</summary>
    public static void SetOut(Game game)
    {
        DeckPlan deck = MarivosManager.I.MarivosBody.GetFloor(1).Plan;
        Visitor[] guests = [.. VisitorManager.I.AllVisitors.Values];
        Array.ForEach(guests, guest => guest.ResetStatus(readyOutShip: false));
        BuildingManager.I.GetAllBuildings().ForEach(room => room.ResetStatus());
        Play(game, 3, LongFrame);
        foreach ((int i, Visitor guest) in guests.Index())
        {
            guest.Join(1);
            guest.Place = deck.ToUnits(new Vector2(40 + i * 44f / guests.Length, 2 + i % 3 * 0.6f));
            guest.MoveSpeed = 0.9f;
            guest.Walk(deck.ToUnits(new Vector2(i < guests.Length / 2 ? 100 : 24, 2.6f)), null);
            guest.MoveSpeed = guest.DefaultMoveSpeed;
        }

        // The tourists on the quay set out too, or their next group would do so in the midst of it.
        foreach (ConWalk tourists in game.Get<Stage>().World.All<ConWalk>().Where(tourists => tourists.Shown))
        {
            tourists.Active = false;
            tourists.Active = true;
        }
        Play(game, 3, LongFrame);
    }

    /// <summary>The bytes allocated by each frame, stepped and drawn. The one in half a minute that writes the file is left out.</summary>
    public static List<long> Allocations(Game game, int frames)
    {
        var store = game.Get<Store>();
        List<long> bytes = new(frames);

        // A background collection counts the unused rest of this thread's memory as allocated: leave it none, and no reason to begin.
        GC.Collect();
        while (bytes.Count < frames)
        {
            int flushes = store.Flushes;
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step(default, FrameTime);
            game.Draw();
            long after = GC.GetAllocatedBytesForCurrentThread();
            if (store.Flushes == flushes)
                bytes.Add(after - before);
            else
                GC.Collect(0);
        }
        return bytes;
    }

    /// <summary>As if every picture came at once.</summary>
    public static void Play(Game game, float seconds, float frameTime = FrameTime)
    {
        var pictures = game.Get<Pictures>();
        for (int i = 0; i < seconds / frameTime; i++)
        {
            game.Step(default, frameTime);
            game.Draw();
            Patience.Until(() => !pictures.Busy, game.Draw);
        }
    }
}
