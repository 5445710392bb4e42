/*
 * Checks card cells in a list and in a deck: when they turn from back to face, what they show, and
 * when their pictures are released. The constructor builds a page of 2 by 4 cells from a layout
 * and offers downloads for "0a", "1a" and "1b", but none for "1c". Show fills the page without
 * running time, and Frames then steps the downloads and the picture kit. A test can therefore look
 * at the cells both before and after a picture arrives.
 */
using Client.DataModel;
using Client.Scripts;
using Sixfold.Game.Boot;
using Sixfold.Game.Framework.Tests.Assets;
using static Sixfold.Game.Menus.Tests.Binder;

namespace Sixfold.Game.Menus.Tests;

/// <summary>Cells of a list, as in the layouts. The world has pictures of "1a" and "1b".</summary>
public class CardTests
{
    private readonly Downloads _downloads = new();
    private readonly IllustKit _kit;
    private readonly CardListPageEntity _page;

    public CardTests()
    {
        Managers.Stand();
        // Fill and not Open, since Open would reset the world in which the managers have just been
        // set up.
        Fill("1a*4 1b*4 1c*4");
        var picture = PictureForms.Write(1, 1, new byte[4], []);
        foreach (var id in new[] { Id("0a"), Id("1a"), Id("1b") })
            _downloads.Add(GameData.UnitIdToCardAssetBundleName(id), [new BundleEntry(GameData.UnitIdToCardTextureName(id), "texture", picture), new BundleEntry(GameData.UnitIdToCropTextureName(id), "texture", picture)]);
        _downloads.Open();

        using var folder = new TempFolder();
        World.Load(folder.Write("Cards.ui", "Cards scene\n  Page node:CardListPageEntity 600x392 rowCount=2 columnCount=4\n    Cell use:CardListEntity part=cardCell tl 0 0 -> cardListEntityPrefab"));
        _downloads.Tick();
        _page = World.Find<CardListPageEntity>()!;
        _kit = new SceneObject("kit").Add<IllustKit>();
    }

    private string Sides => string.Join(' ', Cells.Select(cell => Shows(cell, "CardBack") ? "back" : "face"));
    private IEnumerable<CardListEntity> Cells => _page.DerivedItems.Where(cell => cell.Object.Active);

    [Fact]
    public void A_card_waits_for_its_own_picture_only()
    {
        Show("1a 1c");                                      // 1c has no picture
        // No frame has run yet, so both cells still wait for their pictures.
        Assert.Equal("back back", Sides);
        Frames(30);
        Assert.Equal("face back", Sides);

        // A player who leafs back finds the card's face.
        Show("1b 1a");
        // Still no frame after Show: 1a's picture is already loaded and must appear at once, while
        // 1b starts waiting.
        Assert.Equal("back face", Sides);
        Frames(30);
        Assert.Equal("face face", Sides);
    }

    [Fact]
    public void A_card_turns_over_once_for_a_new_trigger()
    {
        Show("1a 1b");
        Frames(30);
        var told = 0;
        var card = _page.DerivedItems[0];
        card.ModelCard!.SetTrigger(TriggerId.Heal);
        _page.UpdateItem(card.CardNameId);
        // The new trigger turns this cell to its back and hides its count meanwhile; the neighbour
        // is untouched.
        Assert.Equal(("back face", false, true), (Sides, Shows(card, "CountObject"), Shows(_page.DerivedItems[1], "CountObject")));
        Frames(30);
        Assert.Equal(("face face", true), (Sides, Shows(card, "CountObject")));
        _page.UpdateItem(card.CardNameId);
        // The trigger hasn't changed since the last update, so this one must not turn the card
        // again.
        Assert.Equal("face face", Sides);

        card.MenuCard!.RequestFlip(() => told++);
        Frames(30);
        // The callback runs once for the request, not once per frame.
        Assert.Equal(1, told);
    }

    [Theory]
    [InlineData("1a*3", true, "3")]
    [InlineData("1a*3", false, "3")]
    [InlineData("0a", true, "leads")]
    public void A_deck_card_shows_its_copies_once_it_has_turned(string card, bool pictureIsThere, string says)
    {
        var cell = World.Copy(ACell()).Add<DeckCardEntity>();
        var ahead = new CardPictures(_kit);
        var read = Read(card).Single();
        ModelCard model = new(Id(read.Card), 0, read.Count, false, false);
        // Holding the card in advance loads its picture before the cell asks for it; the other
        // case starts without that and must end the same.
        if (pictureIsThere) ahead.Hold([model]);
        Frames(pictureIsThere ? 30 : 0);
        cell.Setup(new DeckCardRecord(model, true, _kit, forceFlip: true));
        // The forced flip hides the count even when the picture is already there.
        Assert.Equal("", Told());
        Frames(60);
        Assert.Equal(says, Told());
        cell.Setup(false);
        Assert.Equal("", Told());

        string Told() => Shows(cell, "CountObject") ? cell.Object.All<Label>(Reach.Below).First(label => label.Name == "CountLabel").Text : Shows(cell, "FsIcon") ? "leads" : "";
    }

    [Fact]
    public void Pictures_are_given_back()
    {
        Show("1a 1b");
        Frames(30);
        Show("1a");
        var ahead = new CardPictures(_kit);
        ahead.Hold([new(Id("1b"), 0, 1, false, false)]);
        Frames(2);
        // One reference each: the page gave 1b back when it showed 1a alone and didn't count 1a
        // twice, and 1b's single reference belongs to "ahead".
        Assert.Equal((1, 1), (_kit.GetHandleWithUnitId(Id("1a"))?.ReferencedCount, _kit.GetHandleWithUnitId(Id("1b"))?.ReferencedCount));
        _page.Reset();
        ahead.Reset();
        // The release is completed in later frames, so the kit is asked only after these.
        Frames(2);
        Assert.False(_kit.ContainsUnitId(Id("1a")) || _kit.ContainsUnitId(Id("1b")));
    }

    [Theory]
    [InlineData("1a*3", "3")]
    [InlineData("1a*0", "grey 0")]                          // all in the deck
    [InlineData("1a*0 1b*2", "grey 0, 2")]
    [InlineData("1d", "dark")]                              // not owned
    public void What_a_cell_says(string cards, string says)
    {
        Show(cards);
        // Ends the turn at once, since the count stays hidden while a card shows its back.
        foreach (var cell in Cells) cell.MenuCard!.ResetFlip();
        _page.UpdateItem(0);
        // Words of one cell are joined by spaces and cells by commas: "grey 0, 2" is a grey cell
        // with count 0 beside a normal one with 2. "1d" is read as one copy, but the player was
        // given none, so it is dark and shows no number.
        Assert.Equal(says, string.Join(", ", Cells.Select(cell => string.Join(' ', new[]
        {
            cell.MenuCard!.IsGrayout ? "dark" : "", cell.MenuCard.IsGrayscale ? "grey" : "", Shows(cell, "CountObject") ? cell.Object.All<Label>(Reach.Below).First(label => label.Name == "CountLabel").Text : "",
        }.Where(word => word != "")))));
    }

    [Fact]
    public void A_tapped_cell_is_the_chosen_one()
    {
        Show("1a 1b 1c");
        CircularEntityMenu? told = null;
        _page.OnSelectedCallback = page => told = page;
        _page.DerivedItems[2].OnSelected();
        // Three cards leave the other five of the page's eight cells inactive, so Cells skips
        // them.
        Assert.True(told == _page && _page.SelectedItem!.Id == Id("1c") && Cells.Count() == 3);
    }

    private SceneObject ACell()
    {
        Show("1a");
        return _page.DerivedItems[0].Object;
    }

    /// <summary>
    /// Hidden parts are included in the search; without them First would throw for a part that is
    /// switched off, instead of returning false.
    /// </summary>
    private static bool Shows(Component cell, string part) => cell.Object.All<Transform>(Reach.Below, hidden: true).First(t => t.Name == part).Object.Active;

    private void Show(string cards)
    {
        var content = new SceneObject("content", _page.Transform.Parent).Transform;
        _page.Setup([0, new CardListPageRecord([.. Read(cards).Select(card => new CardListRecord(new(Id(card.Card), 0, card.Count, false, false), _kit))], 0, 0), content]);
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Downloads step first, so that a picture finished in this frame is there when the kit
            // ticks.
            _downloads.Tick();
            _kit.Tick();
        }
    }
}
