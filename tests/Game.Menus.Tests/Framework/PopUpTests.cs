using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Game.Boot;
using Sixfold.Tests.Data;

namespace Sixfold.Game.Menus.Tests;

/// <summary>Every shared pop-up, with its real layout: whatever the player does, it answers once and leaves nothing behind.</summary>
public sealed class PopUpTests : IDisposable
{
    private const DialogButtonId None = DialogButtonId.None, Back = DialogButtonId.Button1, Cross = DialogButtonId.Button4;

    private readonly Stage _stage;
    private readonly SceneLayerMap _layers = new();
    private readonly Screen _screen;
    private readonly Opener _from;
    private Answer _answer = new();

    public PopUpTests()
    {
        Layouts.FromSources = true;
        _stage = new();
        Managers.Stand();
        GameData.SetLocalDatabase(Rows.Tables(
            new HelpCategoryRecord { Id = 1, CategoryId = 1 }, new HelpSubCategoryRecord { Id = 1, CategoryId = 1, SubCategoryId = 1 },
            new HelpTextRecord { Id = 1204, SubCategoryId = 1, TextGroupId = 1204 }, new HelpTextGroupRecord { Id = 1, TextGroupId = 1204, DescId = "words" },
            new EmojiCodesRecord { Id = 1, UnicodeMin = "1F300", UnicodeMax = "1FAFF" }, new EmojiCodesRecord { Id = 2, UnicodeMin = "0030-20E3", UnicodeMax = "0039-20E3" }));
        _screen = new SceneObject("screen").Add<Screen>();
        _from = new(_screen, _layers, new(), null, null);
        _stage.Frames(2);
    }

    public void Dispose() => Layouts.FromSources = false;

    private sealed class Screen : SceneFrameBase;

    private void Open(string popUp)
    {
        var s = _screen.Fsm;
        var layout = popUp switch { "count" => "CountDialog", "input" => "InputDialog", "help" => "HelpDialog", "detail" => "ItemDetail", _ => "ItemDialog" };
        // There are no bundles here.
        if (!SceneHelper.IsLoaded("Menus_" + layout)) World.Load("Menus_" + layout, add: true);
        _stage.Frames(2);
        _answer = popUp switch
        {
            "count" => LayerMenuCountDialog.Open(s, _from, new(5, 2, 3, 1, 500, null, true), Texts("No", "For {0}")),
            "input" => LayerMenuInputDialog.Open(s, _from, new() { ContentType = TextKind.Whole, DefaultInputText = "42", CharacterLimit = 4 }),
            "help" => LayerMenuHelpDialog.Open(s, _from, new(1204)),
            "detail" => LayerMenuItemDetail.Open(s, _from, Things(1), Texts("Good")),
            _ => LayerMenuItemDialog.Open(s, _from, Things(int.Parse(popUp.Split(' ')[0])), Texts("No", "Yes"), isBlack: true),
        };
        _stage.Frames(60);
    }

    private static DialogTexts Texts(params string[] buttons) => new() { Title = "", BackKey = Back, Cross = Cross, Buttons = buttons };

    private static List<ItemDialogRecord> Things(int count) => [.. Enumerable.Range(1, count).Select(i => new ItemDialogRecord(500, i, i))];

    private SceneLayerBase PopUp => _screen.TickLayer;

    [Theory]
    [InlineData("1 thing", "Button1", DialogButtonId.Button1)]
    [InlineData("1 thing", "escape", Back)]
    [InlineData("4 things", "Button2 Button1", DialogButtonId.Button2)]
    [InlineData("30 things", "Close Button2", Cross)]
    [InlineData("0 things", "", None)]
    [InlineData("detail", "Button3", DialogButtonId.Button1)]
    [InlineData("detail", "Close", Cross)]
    [InlineData("count", "Add Max Sub Button2", DialogButtonId.Button2, 4)]
    [InlineData("count", "Sub Sub Button1 Add", DialogButtonId.Button1, 1)]
    [InlineData("count", "escape", Back, 2)]
    [InlineData("input", "OK Cancel", DialogButtonId.Button1, -1, "42")]
    [InlineData("input", "Cancel OK", DialogButtonId.Button2)]
    [InlineData("input", "escape", DialogButtonId.Button2)]
    [InlineData("help", "Close Close", None)]
    [InlineData("help", "escape", None)]
    public void Pop_ups_answer_once_and_close(string popUp, string pressed, DialogButtonId answer, int select = -1, string text = "")
    {
        // Whatever a dialog doesn't set stays from the last time.
        for (var time = 0; time < 2; time++)
        {
            Open(popUp);
            if (pressed == "escape") _stage.Play("key escape");
            else foreach (var name in pressed.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Find(name).Clicked.Raise();
            _stage.Frames(40);
            Assert.Equal((answer, select, text), (_answer.Button, _answer.Choice, _answer.Text));
            Assert.Equal((_screen, true, null), (PopUp, _screen.Fsm.IsEmpty, TextField.Current));
            Assert.DoesNotContain(_layers.GetDictionary().Values, layer => layer.Object.Active);
        }
    }

    private Button Find(string name) => PopUp.Object.All<Button>(Reach.Below, hidden: true).First(button => button.Name == name || button.Name == name + "Button");

    [Fact]
    public void Equal_things_share_a_row_and_the_callers_list_is_unchanged()
    {
        var dialog = new LayerMenuItemDialog();
        ItemDialogRecord[] given = [new(500, 2, 3), new(102, 9, 10), new(500, 2, 4), new(500, 1, 0)];
        for (var time = 0; time < 2; time++)
        {
            dialog.SettingRecords([.. given]);
            Assert.Equal([(102, 9L, 10), (500, 2L, 7)], dialog.Records.Select(row => (row.Type, row.ObjectId, row.Count)));
        }

        Assert.Equal([3, 10, 4, 0], given.Select(row => row.Count));
    }

    [Theory]
    [InlineData("a wonderful long name", 10, "a wonderfu")]
    [InlineData("Fox🦊", 0, "Fox")]
    [InlineData("5\u20E3a", 0, "a")]
    [InlineData("5a", 0, "5a")]
    [InlineData("漢𠮷𠮷", 4, "漢𠮷")]                 // no half characters
    public void What_a_name_may_contain(string typed, int limit, string kept) => Assert.Equal(kept, new InputValidator { CharacterLimit = limit }.Clean(typed));

    [Fact]
    public void The_manual_opens_at_the_text_that_is_asked_for_and_comes_back_folded()
    {
        Open("help");
        var topic = ((LayerMenuHelpDialog)PopUp).HelpItemList.Single().SubCategories.Single();
        Assert.True(topic.IsOpen && topic.DescItems.Single().IsOpen);
        topic.OnClicked();
        topic.OnClicked();
        Assert.False(topic.IsOpen);
        _stage.Play("key escape");
        _stage.Frames(40);
        LayerMenuHelpDialog.Open(_screen.Fsm, _from);
        _stage.Frames(60);
        Assert.False(topic.IsOpen || topic.DescItems.Single().IsOpen || topic.DescItems.Single().Object.Active);
    }
}
