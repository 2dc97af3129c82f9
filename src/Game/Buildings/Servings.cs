namespace Marivos;

/// <summary>What is put down before a guest, at the first extra object of a place.</summary>
public static class Servings
{
    /// <summary>Larger than life, so that the player sees who has been served.</summary>
    private const float DishScale = 1.25f;

    extension(BITrigger place)
    {
        /// <summary>A guest always gets the same from a menu.</summary>
        public void PutOnTable(IReadOnlyList<Picture> menu, int visitorId) => place.PutOnTable(menu[Math.Abs(visitorId % menu.Count)]);

        public void PutOnTable(Picture serving)
        {
            Node spot = place.ExtraObjs[0];
            if (spot.Children is not [Image dish])
                spot.Add(dish = new Image { Name = "dish", Scale = DishScale });
            dish.Picture = serving;
            spot.PopIn();
        }

        public void ClearTable() => place.ExtraObjs[0].PopOut(0);
    }
}
