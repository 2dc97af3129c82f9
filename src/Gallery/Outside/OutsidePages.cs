/*
 * Shows the liner from outside, in port or at sea, along with a sheet of its livery pictures.
 * Outside only lists names with functions, and a ship is built when one of these functions is
 * called. They all lead to Page, which assembles sea, ship and hull in a Gallery.Stand once that
 * starts, and ends with an Outlook for camera and light.
 */
namespace Marivos.Pages;

public static class OutsidePages
{
    /// <summary>
    /// Where the camera looks when the ship is in port; at sea it stays at the origin.
    /// </summary>
    private static readonly Vector2 Docked = new(0.93f, -0.11f);

    /// <summary>Each port fully built and as it is first seen, Miami as a new game has it, and the liner at sea in all its looks.</summary>
    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Outside()
    {
        // The last argument is the highest port building to show, and does not count at sea.
        yield return ("OutsideNewGame", from => Page(from, 1, MarivosSkinType.Original, PortType.Miami, 1));
        yield return ("OutsideSeaLevel4", from => Page(from, 4, MarivosSkinType.Original, PortType.None, 0));
        foreach (string port in Ports.Styles.Keys)
            yield return ($"OutsidePort{port}", from => Page(from, 20, MarivosSkinType.Original, Enum.Parse<PortType>(port), 5));
        foreach (string port in Ports.Styles.Keys)
            yield return ($"OutsideFirstCall{port}", from => Page(from, 6, MarivosSkinType.Original, Enum.Parse<PortType>(port), 1));
        foreach (MarivosSkinType skin in UICommon.MarivosSkinPrefabNameDic.Keys)
            yield return ($"OutsideSea{skin}", from => Page(from, 20, skin, PortType.None, 0));
    }

    [Template(Label = Gallery.Label)]
    public static Box OutsideLiveries(Catalogue from)
    {
        var k = new Kit(from);
        // Three to a row, the second row half a step to the right: picture 4 lands at 340 + 620 +
        // 310 = 1270 across and 790 down.
        foreach ((int i, (string picture, _)) in OutsideArt.LiveryPictures().Index())
            k.Icon(picture, 340 + i % 3 * 620 + i / 3 * 310, 290 + i / 3 * 500, 580);
        return k.Root;
    }

    private static Gallery.Stand Page(Catalogue from, int level, MarivosSkinType skin, PortType port, int buildings) =>
        new(page =>
        {
            MarivosShipCtrl ship = LinerTemplates.MarivosShip(from);
            // The level changes only a hull that is an OriginalSkinCtrl; with another skin it has
            // no effect.
            var hull = from.Make<Node>(UICommon.MarivosSkinPrefabNameDic[skin]);
            (hull as OriginalSkinCtrl)?.ShowLevel(level);
            page.Add(LinerTemplates.Group(Elements.OpenSea(from), ship, hull));
            ship.Skin.foredeckCon.Active = skin is not (MarivosSkinType.Hallowmas or MarivosSkinType.Frog);
            ship.stairsCtrl.Init();
            ship.SurroundingsCtrl.PlayWaveAnim(port == PortType.None ? WaveState.Travel : WaveState.ReachTheWharf);
            if (port == PortType.None)
            {
                page.Add(new Outlook(default, 10, AmbientLight.Noon));
                return;
            }
            // Must come before the next line, which reads the light of the port now on display.
            ship.wharfCtrl.DisplayPort(port);
            page.Add(new Outlook(Docked, 6.44f, ship.wharfCtrl.GetCurPortCtrl!.Light));
            // Starts at 2, so a page with 1 building adds nothing here, and one with 5 sets
            // buildings 2 to 5.
            for (int built = 2; built <= buildings; built++)
                ship.wharfCtrl.SetPortBuilding(built, false, false);
            ship.stairsCtrl.SetStairsUnfold();
            ship.stairsCtrl.SetDoorOpen();
        });
}
