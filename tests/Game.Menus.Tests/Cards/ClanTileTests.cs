/*
 * Checks how a page of clan tiles shows and changes its selection. A small layout gives the tile
 * three parts, Empty, Resting and Chosen, and Seen reads which one is active on each tile. Three
 * clans fill the first of eight tiles and the other five stay empty. Taps are made through
 * OnSelected, and the callback's runs are counted in told.
 */
using static Client.Scenes.Menus.ClanHelper;

namespace Sixfold.Game.Menus.Tests;

public class ClanTileTests
{
    [Fact]
    public void Only_open_clans_are_chosen_and_empty_places_do_nothing()
    {
        var stage = new Stage();
        using var folder = new TempFolder();
        World.Load(folder.Write("Clans.ui", """
            Clans scene
              Page node:ClanSelectPageEntity 600x400
                Tile template:ClanSelectEntity tl 0 0 150x200 -> clanSelectEntityPrefab
                  Empty node
                  Resting node
                  Chosen node
            """));
        stage.Frames();
        var page = World.Find<ClanSelectPageEntity>()!;
        var told = 0;
        var clans = new ClanSelectPageRecord([new(11, null, ClanState.Unlocked), new(21, null, ClanState.Unlocked), new(31, null, ClanState.Locked)]);
        clans.SetIsSelected(true);
        page.Setup([0, clans, new SceneObject("content").Transform]);
        // Attached after Setup, so that the first selection isn't counted.
        page.OnSelectedCallback = _ => told++;
        Assert.Equal("Chosen Resting Resting Empty Empty Empty Empty Empty", Seen());

        page.ClanSelectItems[5].OnSelected();
        // Tile 5 has no clan: the callback stays silent and the index stays at 0.
        Assert.Equal((0, 0), (told, clans.SelectedIndex));
        foreach (var tile in new[] { 2, 1 })
        {
            page.ClanSelectItems[tile].OnSelected();
            Assert.Equal(tile, clans.SelectedIndex);
            // The index moves with the tap, but the old and new tiles are redrawn by these two
            // calls, in this order.
            page.Deselect();
            page.SetSelected();
        }

        Assert.Equal(("Resting Chosen Resting Empty Empty Empty Empty Empty", 2), (Seen(), told));

        // Single throws unless exactly one of the three parts is active, so each tile is also
        // checked for showing one state at a time.
        string Seen() => string.Join(' ', page.ClanSelectItems.Select(tile => tile.Transform.Single(part => part.Object.Active && part.Name is ("Empty" or "Resting" or "Chosen")).Name));
    }
}
