using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests;

/// <summary>Dialogs over a scene that counts its ticks.</summary>
public class DialogTests
{
    private readonly Stage _stage = new();
    private readonly List<string> _told = [];
    private readonly Room _room;

    private sealed class Room : SceneFrameBase
    {
        public int Ticks;
        public override void OnTickFrame() => Ticks++;
    }

    public DialogTests()
    {
        Managers.Stand();
        _room = new SceneObject("room").Add<Room>();
        _stage.Frames(2);
    }

    private LayerNotice Layer => SystemUI.NoticeLayer!;
    private LayerNotice.Handle Ask(string name, params string[] buttons) => Layer.Dialog(name, "", DialogFormat.DefaultS, buttons, r => _told.Add($"{name}={r.Id}"));

    private void Until(Func<bool> done)
    {
        for (var i = 0; !done(); i++)
        {
            Assert.True(i < 200, Whereabouts.Text);
            _stage.Frames();
        }
    }

    private void Choose(string button)
    {
        Until(() => Layer.Object.Active && Layer.SelectedButton == null);
        _stage.Play("until dialog/" + button + " shows\ntap dialog/" + button);
    }

    [Fact]
    public void Three_at_once_are_shown_one_by_one_while_the_scene_pauses()
    {
        var asked = new[] { Ask("a", "Yes@1", "No@0"), Ask("b", "Go"), Ask("c", "x@3", "y@x", "", "z") };
        var ticks = _room.Ticks;
        foreach (var (handle, button, id) in asked.Zip(["0", "0", "1"], [0, 0, 1]))
        {
            Assert.Equal(handle, Layer.Handles[0]);
            Choose(button);
            Until(() => handle.CloseReason != null);
            Assert.Equal((false, -1), (handle.Closed, handle.CloseReasonId));
            Until(() => handle.Closed);
            Assert.Equal(id, handle.CloseReasonId);
        }

        Assert.Equal(["a=0", "b=0", "c=1"], _told);
        Assert.InRange(_room.Ticks - ticks, 0, 1);
        Assert.Equal((true, false, false), (Director.AttachedLayer == null, Layer.Object.Active, Layer.IsActive));
        Until(() => !SystemUI.MaskEnabled);
        Ask("again", "Ok");
        Choose("0");
    }

    /// <summary>A button, one that is pressed because time has run out, and a question that doesn't exist.</summary>
    [Theory]
    [InlineData("tap", 1)]
    [InlineData("late", 0)]
    [InlineData("none", -1)]
    public void A_state_that_asks_goes_on_with_the_answer(string way, int expected)
    {
        var stack = new StateStack();
        stack.Push(_ =>
        {
            _told.Add("on");
            return StateStackResult.Yield;
        });
        void Heard(int answer)
        {
            _told.Add($"answer {answer}");
            stack.Push(_ => StateStackResult.Yield);
        }

        if (way == "none") SystemUI.Ask(stack, "NO_SUCH_QUESTION", Heard);
        else SystemUI.Ask(stack, SystemUI.Dialog("", "", DialogFormat.DefaultS, ["No", "Yes"]), Heard, way == "late" ? () => 0 : null);
        if (way == "tap") Choose("1");
        Until(() =>
        {
            stack.Tick();
            return _told.Count > 0;
        });
        stack.Tick();
        Assert.Equal([$"answer {expected}"], _told);
        stack.Pull();
        stack.Tick();
        Assert.Equal("on", _told[^1]);
    }

    [Fact]
    public void Buttons_are_placed_by_their_number()
    {
        foreach (var (buttons, places) in new[]
                 {
                     ((string[])["a"], (float[])[202]), (["a", "b"], [82, 322]), (["a", "b", "c"], [10, 207, 404]), (["a", "b", "c", "d"], [10, 207, 404]),
                 })
        {
            var handle = Ask("", buttons);
            Until(() => Layer.Object.Active);
            var shown = Layer.ButtonNodes.Where(n => n.Body!.Active).ToArray();
            Assert.Equal(places, shown.Select(n => n.Body!.Transform.AnchoredPosition.X));
            Assert.Equal(buttons.Take(3), shown.Select(n => n.Text));
            Assert.Equal(buttons.Length == 1, Layer.ButtonNodes[2].Body!.Active && !Layer.ButtonNodes[0].Body!.Active);
            handle.DoSelect(0);
            Until(() => handle.Closed);
        }
    }

    [Fact]
    public void A_modeless_one_lets_the_scene_run_and_may_answer_itself()
    {
        var handle = Ask("a", "Ok@5");
        handle.SetModeless();
        var ticks = _room.Ticks;
        handle.SelectFunc = () => _room.Ticks > ticks + 60 ? 0 : -1;
        Until(() => handle.Closed);
        Assert.Equal((5, 1), (handle.CloseReasonId, _told.Count));
        Assert.True(_room.Ticks > ticks + 60);
    }

    [Theory]
    [InlineData(20, 20)]
    [InlineData(-1, -1)]
    [InlineData(1, -1)]
    public void The_back_key_gives_the_answer_of_a_button(int backId, int answer)
    {
        var handle = Ask("a", "x@10", "y@20");
        handle.BackId = backId;
        Until(() => Layer.Object.Active);
        _stage.Frames(30);
        _stage.Play("key escape");
        _stage.Frames(60);
        Assert.Equal((answer, answer > 0), (handle.CloseReasonId, handle.Closed));
    }

    [Fact]
    public void Presets_bring_texts_buttons_and_a_cross()
    {
        GameData.SetLocalDatabase(
            new DataAsset(new DialogPresetTable { Records = { new() { Id = "ASK", UseTextId = true, Caption = "T", Descriptions = ["MISSING"], Buttons = ["T@4", "", "T"], BackId = -1, CloseId = 7 } } }) { Name = "dialogpresettable" },
            new DataAsset(new TextTable { Records = { new() { Id = "T", ja = "{0} cards, {1}" } } }) { Name = "texttable" });
        Assert.Null(SystemUI.Dialog("NOWHERE"));
        var handle = SystemUI.Dialog("ASK", [3, "really"], null)!;
        Assert.Equal(("3 cards, really", "MISSING", 1), (handle.Caption, handle.Description, handle.ButtonCount));
        Assert.Equal("{0} cards, {1}", SystemUI.Dialog("ASK", [3], null)!.Caption);
        Choose("7");
        Until(() => handle.Closed);
        Assert.Equal((7, "", ""), (handle.CloseReasonId, handle.CloseReason!.Text, handle.CloseReason.TextId));
    }

    [Fact]
    public void A_reset_closes_all_that_still_wait()
    {
        var (shown, waiting) = (Ask("a", "Ok"), Ask("b", "Ok"));
        Until(() => SystemUI.MaskEnabled);
        Director.DetachLayer();
        Assert.Equal((true, true, -1), (shown.Closed, waiting.Closed, shown.CloseReasonId));
        Until(() => !SystemUI.MaskEnabled);
        Ask("c", "Ok");
        Choose("0");
        Until(() => !Layer.IsActive);
        Assert.Equal(["c=0"], _told);
    }
}
