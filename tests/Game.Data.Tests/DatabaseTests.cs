/*
 * Tests the static store behind GameData: looking up texts, adding tables while running, and
 * passing things from one scene to another. Each test loads its own Rows first, so that it doesn't
 * depend on what another one left loaded.
 */
using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Engine;

namespace Sixfold.Tests.Data;

public class DatabaseTests
{
    [Fact]
    public void Texts_of_several_tables_end_up_in_one()
    {
        using var data = new Rows(Rows.Text("A", "first"));
        Assert.Equal("first", GameData.GetLocalizedText("A"));   // builds the index
        // The index already exists here, so adding tables must bring it up to date: "B" is found,
        // while "A" keeps its first text.
        GameData.AddLocalDatabase(Rows.Tables(Rows.Text("A", "second"), Rows.Text("B", "{0} cards")));
        Assert.Equal("first", GameData.GetLocalizedText("A"));
        Assert.Equal("3 cards", GameData.GetLocalizedText("B", 3));
        Assert.Equal("3 cards", GameData.GetLocalizedTextWithFormat("B", 3));
    }

    [Fact]
    public void Missing_texts_show_their_id_where_players_should_report_it()
    {
        using var data = new Rows(Rows.Text("EMPTY", ""));
        Assert.Equal("", GameData.GetLocalizedText(""));
        // An empty text and a missing one both show their id. With a count the result is empty
        // instead, unless Debug is on.
        Assert.Equal("EMPTY", GameData.GetLocalizedText("EMPTY"));
        Assert.Equal("NONE", GameData.GetLocalizedText("NONE"));
        Assert.Equal("", GameData.GetLocalizedTextWithFormat("NONE", 1));
        Assert.Equal("", GameData.GetLocalizedText("NONE", 1));
        Device.Debug = true;
        Assert.Equal("NONE", GameData.GetLocalizedText("NONE", 1));
        Device.Debug = false;
    }

    [Fact]
    public void Tables_are_found_by_name_and_class()
    {
        using var data = new Rows(new SleeveRecord { Id = 610100001 });
        Assert.NotNull(GameData.SleeveTable?[610100001]);
        Assert.Null(GameData.UnitTable);
        // Asking by class gives an empty table where the property gives null.
        Assert.Equal(0, GameData.Master.Get<UnitTable>().Count);
        // The name says units but the content is sleeves: the property stays null because the
        // class doesn't fit, while ContainsLocalDatabase goes by name alone.
        GameData.AddLocalDatabase(new DataAsset(new SleeveTable()) { Name = "unittable" });
        Assert.Null(GameData.UnitTable);
        Assert.True(GameData.ContainsLocalDatabase("unittable"));
        GameData.SetLocalDatabase();
        Assert.Null(GameData.SleeveTable);
    }

    [Fact]
    public void Scenes_leave_things_for_each_other()
    {
        using var data = new Rows();
        GameData.DepositSceneData("fight", "old");
        Assert.Throws<ArgumentException>(() => GameData.DepositSceneData("fight", "new"));
        GameData.DepositSceneData("fight", "new", forceDiscard: true);
        GameData.AppendSceneDataItem("fight", "key", 1);   // a plain object can't hold items
        // Drawing out also removes, so the second call finds nothing. The place is then free, and
        // the next append can start a set of items there.
        Assert.Equal(("new", null), (GameData.DrawOutSceneData<string>("fight"), GameData.DrawOutSceneData<string>("fight")));
        GameData.AppendSceneDataItem("fight", "key", 5);
        // The 7 is the default for a key that isn't there.
        Assert.Equal((5, 7), (GameData.PeekSceneDataItem("fight", "key", 7), GameData.PeekSceneDataItem("fight", "other", 7)));
        GameData.ClearDepositData();
        Assert.Null(GameData.ConfirmSceneData("fight"));
    }
}
