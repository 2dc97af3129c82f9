namespace Marivos;

/// <summary>The sum on a marker. An empty text leaves the last one standing, so that a marker is never blank.</summary>
public sealed class NumMeshRenderer(Amount amount)
{
    public string? Text
    {
        get => amount.Text;
        set
        {
            if (!string.IsNullOrEmpty(value))
                amount.Text = value;
        }
    }

    public void Show(BigNum sum) => amount.Show(sum);
}

/// <summary>A picture in the scene that the rules exchange.</summary>
public sealed class SpriteMeshRenderer : Icon
{
    public Picture? Sprite => Picture;

    public void SetTexture(Picture? sprite) => Picture = sprite;
}

/// <summary>What all the views over the ship do alike.</summary>
public static class SceneSigns
{
    extension(Node view)
    {
        /// <summary>Coins fly from its middle to the balance.</summary>
        public void FlyCoins() => view.Get<CoinAnimUIExecutor>().FlyHome(view.Pixel(), GoodsType.coin);

        public Vector2 Pixel() => view.Get<Camera>().ToScreen(view.ToWorld(view is Box box ? box.Centre : default));

        /// <summary>Goes to its deck and looks at it. On a deck that is still shut nothing happens, and nobody is called.</summary>
        public void FocusOn(Node point, int floor, Action? arrived)
        {
            if (!view.Active || !FloorManager.IsFloorUnlock(floor))
                return;
            FloorManager.ChangeFloor(floor, true);
            var camera = view.Get<SceneViewCtrl>();
            camera.Focus(point.WorldPlace, camera.GetCurSizeMax, arrived);
        }

        /// <summary>The one shrinks away while the other grows in its place.</summary>
        public Sequence Swap(Node leaving, Node coming)
        {
            leaving.StopAnimations();
            coming.StopAnimations();
            return view.Animate()
                .Append(0.1f, leaving.Scaling(0))
                .Call(() => leaving.Active = false)
                .Call(
                    0.03f,
                    () =>
                    {
                        coming.Scale = 0.3f;
                        coming.Active = true;
                    }
                )
                .Insert(0.03f, 0.1f, coming.Scaling(0.3f, 1));
        }

        /// <summary>A little jump for joy.</summary>
        public void Bounce()
        {
            view.StopAnimations();
            view.Animate().Append(0.3f, share => view.Scale = 1 + 0.35f * float.SinPi(share), Ease.OutQuad);
        }
    }
}
