namespace Sixfold.Game.Menus.Tests;

public class DialogTests
{
    private readonly Room _room = Room.Open();

    private void Ask(string preset = "ASK") => _room.Ask(s => MenuStateDelegates.PushStateShowDialog(s, _room, preset, ["Tea", "whom"]));

    private void AskWith(DialogButtonId back, DialogButtonId close, params string[] buttons) =>
        _room.Ask(s => LayerMenuDialog.Open(s, _room, new() { Title = "Tea", Body = "or\\ncoffee", BackKey = back, Cross = close, Buttons = buttons }));

    [Theory]
    // Buttons, what is pressed, what is shown, the answer.
    [InlineData("Ok", "Button3", "3", "Button1")]
    [InlineData("Ok@4", "Button3", "3", "Button5")]
    [InlineData("No Yes", "Button1", "12", "Button1")]
    [InlineData("No Yes", "Button2", "12", "Button2")]
    [InlineData("No Yes@7", "Button2", "12", "Button8")]
    [InlineData("a b c", "Button3", "123", "Button3")]
    [InlineData("No Yes", "Close", "12", "Button10")]
    [InlineData("No Yes", "Button2 Button1 Close", "12", "Button2")]
    public void The_first_press_answers(string buttons, string pressed, string shown, string answer)
    {
        AskWith(DialogButtonId.None, DialogButtonId.Button10, buttons.Split(' '));
        Assert.Equal(shown, string.Concat(_room.Asked.Buttons.Where(b => b.Object.Showing).Select(b => b.Name[^1])));
        Assert.Equal(buttons.Split(' ')[0].Split('@')[0], _room.Asked.ButtonLabels[buttons.Contains(' ') ? 0 : 2].Text);
        foreach (var name in pressed.Split(' ')) _room.Asked.Buttons.Append(_room.Asked.ButtonClose!).First(b => b.Name == name).Clicked.Raise();
        Assert.Equal(answer, _room.TakeSaid());
        Assert.False(_room.Asked.Object.Active);
    }

    [Theory]
    // Buttons, and the answers that sound like a no.
    [InlineData("Ok", "")]
    [InlineData("No Yes", "Button1")]
    [InlineData("Later@1 Go@0", "Button2")]
    [InlineData("No One Several", "Button1")]
    public void Only_the_first_of_several_buttons_sounds_like_a_no(string buttons, string refusals)
    {
        AskWith(DialogButtonId.None, DialogButtonId.None, buttons.Split(' '));
        var answers = Enumerable.Range(0, buttons.Split(' ').Length).Select(id => (DialogButtonId)id);
        Assert.Equal(refusals, string.Join(' ', answers.Where(_room.Asked.IsRefusal)));
    }

    [Theory]
    [InlineData(1, -1, "No Yes", "Button2")]
    [InlineData(-1, 4, "No Yes", "Button5")]
    [InlineData(-1, -1, "No Yes", "Button1")]
    [InlineData(-1, -1, "Ok", "Button1")]
    public void The_back_key_does_what_the_way_back_does(int back, int close, string buttons, string answer)
    {
        AskWith((DialogButtonId)back, (DialogButtonId)close, buttons.Split(' '));
        _room.Stage.Play("key escape");
        Assert.Equal(answer, _room.TakeSaid());
    }

    [Fact]
    public void One_press_of_the_back_key_closes_one_thing()
    {
        Input.FeedKey("escape", true);
        _room.Stage.Frames(2);
        Ask();
        Input.FeedKey("escape", false);
        Assert.Equal("", _room.TakeSaid());
        _room.Stage.Play("key escape");
        Assert.Equal("Button1", _room.TakeSaid());
    }

    [Fact]
    public void Presets_are_filled_and_read_again_each_time()
    {
        Ask();
        Assert.Equal(("Tea?", "Of whom"), (_room.Asked.TitleLabel!.Text, _room.Asked.BodyLabel!.Text));
        _room.Asked.Buttons[1].Clicked.Raise();
        Assert.Equal("Button2", _room.TakeSaid());
        Ask("TELL");
        Assert.Equal("", _room.TakeSaid());
        _room.Asked.Buttons[2].Clicked.Raise();
        Assert.Equal("Button1", _room.TakeSaid());
    }

    [Fact]
    public void Presses_before_a_dialog_has_opened_dont_count()
    {
        _room.Fsm.Push(s =>
        {
            if (s.Began) MenuStateDelegates.PushStateShowDialog(s, _room, "ASK", ["a", "b"]);
            return StateStackResult.Yield;
        });
        _room.Stage.Frames(4);
        _room.Asked.Buttons[1].Clicked.Raise();
        _room.Stage.Frames(40);
        Assert.Equal((DialogButtonId.None, true), (_room.Model!.ResultDialogButtonId, _room.Asked.Object.Active));
    }
}
