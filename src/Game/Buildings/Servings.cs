namespace Marivos;

/// <summary>What is put down before a guest, at the first extra object of a place.</summary>
public static class Servings
{
    extension(BITrigger place)
    {
        /// <summary>A guest always gets the same from a menu.</summary>
        public void PutOnTable(IReadOnlyList<Picture> menu, int visitorId)
        {
            Dish dish = place.Dish;
            dish.Menu = menu;
            dish.Serve(menu[Math.Abs(visitorId % menu.Count)]);
        }

        public void PutOnTable(Picture serving) => place.Dish.Serve(serving);

        public void ClearTable() => place.ExtraObjs[0].PopOut(0);

        private Dish Dish
        {
            get
            {
                Node spot = place.ExtraObjs[0];
                if (spot.Children is not [Dish dish])
                    spot.Add(dish = new Dish());
                return dish;
            }
        }
    }

    private sealed class Dish : Image
    {
        /// <summary>Larger than life, so that the player sees who has been served.</summary>
        private const float DishScale = 1.25f;

        public Dish()
        {
            Name = "dish";
            Scale = DishScale;
        }

        /// <summary>The next guest may get any of it.</summary>
        public IReadOnlyList<Picture> Menu { private get; set; } = [];

        protected override IReadOnlyList<Picture?> Upcoming => Menu;

        /// <summary>Of the place where it stands. Kept, for several are served in each second.</summary>
        private Sequence PopIn => field ??= Parent!.PopIn();

        public void Serve(Picture serving)
        {
            Picture = serving;
            Parent!.PopInAgain(PopIn);
        }
    }
}
