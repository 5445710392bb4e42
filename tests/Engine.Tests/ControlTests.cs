/*
 * Drives buttons, toggles, sliders and text fields the way a player would: the tests put widgets
 * on a canvas, feed touches, keys or text through the stage or Input, and let frames run so that
 * the controls react. Listeners append what they hear to one list, whose order is then compared as
 * a whole. xUnit makes a new instance for each test, so stage, canvas and list start afresh. Input
 * that is fed directly needs frames run after it before the result is read.
 */
using System.Diagnostics;
using System.Numerics;

namespace Sixfold.Engine.Tests;

public class ControlTests
{
    private readonly Stage _stage = new();
    private readonly Transform _canvas = Widgets.Canvas();
    private readonly List<object> _told = [];

    [Fact]
    public void One_toggle_in_a_group_is_on()
    {
        var group = _canvas.Object.Add<ToggleGroup>();
        // The toggles are 80 high and 100 apart, so a touch at (0, 100) meets the middle of t1 and
        // neither neighbour.
        var toggles = Enumerable.Range(0, 3).Select(i => Widgets.Touchable<Toggle>($"t{i}", _canvas, 0, i * 100, 80, 80)).ToArray();
        foreach (var t in toggles) (t.Group, t.Mark) = (group, Widgets.Make<Image>("mark", t.Transform, 0, 0, 20, 20));
        foreach (var t in toggles) t.Changed.Add(on => _told.Add($"{t.Name} {on}"));
        toggles[0].Value = true;
        // Turning t1 on turns t0 off first, hence "t0 False" before "t1 True". The second touch
        // and the assignment below would leave the group with nothing chosen, so both are refused
        // without a report.
        _stage.Touch(new Vector2(0, 100));
        _stage.Touch(new Vector2(0, 100));
        toggles[1].Value = false;
        Assert.Equal(["t0 True", "t0 False", "t1 True"], _told);
        Assert.Equal("False True False", string.Join(' ', toggles.Select(t => t.Mark!.Object.Active)));
        // With AllowNone the same assignment goes through.
        group.AllowNone = true;
        toggles[1].Value = false;
        Assert.Null(group.Chosen());
    }

    [Fact]
    public void A_locked_buttons_content_is_pale_until_it_is_usable_again()
    {
        var button = Widgets.Touchable<Button>("save", _canvas, 0, 0, 200, 80);
        var (word, icon) = (Widgets.Make<Label>("word", button.Transform, 0, 0, 100, 40), Widgets.Make<Image>("icon", button.Transform, 0, 0, 20, 20));
        (word.Style, button.OffText) = ("onGold", "off");
        // The repeated false shows that the fading doesn't add up: twice 0.45 would be 0.2.
        foreach (var usable in new[] { true, false, false, true })
        {
            button.Interactable = usable;
            // Instead overrides Style while the button is locked. The label's own style stays
            // untouched and shows again afterwards.
            _told.Add($"{(word.Instead == "" ? word.Style : word.Instead)} {icon.Tint.A:0.##}");
        }

        Assert.Equal(["onGold 1", "off 0.45", "off 0.45", "onGold 1"], _told);
    }

    /// <summary>Where a finger couldn't tap, a key does nothing either. A key that one button has handled reaches no other.</summary>
    [Fact]
    public void A_key_taps_the_topmost_button()
    {
        // The later sibling counts as the topmost, though the two don't overlap.
        var buttons = new[] { "board", "menu" }.Select((name, i) => Widgets.Touchable<Button>(name, _canvas, 0, i * 100, 80, 80)).ToArray();
        foreach (var button in buttons)
        {
            button.Key = "escape";
            button.Clicked.Add(() => _told.Add(button.Name));
        }

        // Lets frames run after the press and after the release, so that the next strike is a new
        // press. Held is read in between: it is still true if no button has taken the key.
        void Strike()
        {
            Input.FeedKey("escape", true);
            _stage.Frames();
            if (Input.Held("escape")) _told.Add("whoever is left");
            Input.FeedKey("escape", false);
            _stage.Frames();
        }

        Strike();
        buttons[1].Object.Active = false;
        Strike();
        // Covers board, the one button still active, so the key passes it by and stays readable
        // for others.
        Widgets.Make<TouchArea>("question", _canvas, 0, 0, 400, 400);
        Strike();
        Assert.Equal(["menu", "board", "whoever is left"], _told);
    }

    [Theory]
    [InlineData(false, false, "0 0.5 0.8 1 end 1")]
    [InlineData(true, false, "0 0.5 0.8 1 end 1")]
    [InlineData(false, true, "1 end 1")]
    public void A_slider_follows_the_finger_and_reports_its_release(bool vertical, bool whole, string expected)
    {
        // The handle's 40 leave 200 of the 240 to travel, from -100 to 100. So -110 is held at 0,
        // the middle gives 0.5, 60 gives (60 + 100) / 200 = 0.8, and 300 is held at 1.
        var slider = Widgets.Touchable<Slider>("s", _canvas, 0, 0, 240, 240);
        var handle = Widgets.Make<Image>("handle", slider.Transform, 0, 0, 40, 40).Transform;
        (slider.Vertical, slider.Whole, slider.Handle, slider.Value) = (vertical, whole, handle, 0.3f);
        // Listening starts after the 0.3 is set, so that isn't reported. With Whole, 0.3 has
        // already become 0: the touch at -110 changes nothing, and one report of 1 remains.
        slider.Changed.Add(v => _told.Add($"{v:0.##}"));
        slider.Released.Add(v => _told.Add($"end {v}"));
        Vector2 At(float along) => vertical ? new(0, along) : new(along, 0);
        _stage.Touch(At(-110), At(0), At(60), At(300));
        Assert.Equal(expected, string.Join(' ', _told));
    }

    // limit, kind, what is typed (keys in <>) -> text; lines are centred
    [Theory]
    [InlineData(0, TextKind.Text, "abc <left><left>X<end>!", "abXc !")]
    [InlineData(0, TextKind.Text, "a𠮟b<left><backspace>", "ab")]
    [InlineData(0, TextKind.Text, "a👨‍👩‍👧b❤️!", "ab!")]   // no font has them
    [InlineData(3, TextKind.Text, "ab𠮟c", "ab")]
    [InlineData(3, TextKind.Text, "abcd<home>x", "abc")]
    [InlineData(0, TextKind.Lines, "aaa<return>a<up>X<down>!", "aaXa\na!")]
    [InlineData(0, TextKind.Whole, "-1a２-3۴٥", "-12345")]
    [InlineData(0, TextKind.Text, "old<+left ctrl><a><x><v><v><-left ctrl>!", "oldold!")]
    // no font has Korean letters
    [InlineData(0, TextKind.Text, "old<+left ctrl><a><-left ctrl>새", "old")]
    [InlineData(0, TextKind.Text, "abcd<+left shift><left><left><-left shift><delete>", "ab")]
    public void A_text_field_takes_keys_and_text(int limit, TextKind kind, string typed, string text)
    {
        var field = Widgets.Touchable<TextField>("f", _canvas, 0, 0, 200, 60);
        (field.Limit, field.Kind, field.Line) = (limit, kind, Widgets.Make<Label>("line", field.Transform, 0, 0, 200, 60));
        _stage.Touch(new Vector2(0, 0));
        // Splitting at both brackets puts keys at the odd places: "X<end>!" gives X, end, !. Two
        // keys in a row have an empty text between them, which keeps the count right.
        foreach (var piece in typed.Split('<', '>').Select((t, i) => (Text: t, Key: i % 2 == 1)))
        {
            // A plus only presses the key and a minus only lets it go, so "+left ctrl" holds it
            // for the pieces that follow. A bare name does both, with frames in between.
            if (piece.Key && piece.Text[0] != '-') Input.FeedKey(piece.Text.TrimStart('+'), true);
            else if (!piece.Key) Input.FeedText(piece.Text);
            _stage.Frames();
            if (piece.Key && piece.Text[0] != '+') Input.FeedKey(piece.Text.TrimStart('-'), false);
            _stage.Frames();
        }

        // With limit 3, "ab𠮟c" ends as "ab": the third place would hold half of a surrogate pair,
        // and the c doesn't move up. A full field refuses the x typed at its start. In the centred
        // lines, the lone a stands under the middle of "aaa", so going up from its right edge
        // lands after the second a.
        Assert.Equal(text, field.Text);
    }

    [Fact]
    public void In_a_slow_frame_nothing_typed_is_lost_or_overtaken()
    {
        var field = Widgets.Touchable<TextField>("f", _canvas, 0, 0, 200, 60);
        _stage.Play("tap f\ntype Juno");
        // The whole queue is fed before a frame runs, and its order decides the result: Juno, Ju,
        // JuM, J, Joya. Taking the texts before the keys, or the reverse, would give something
        // else.
        foreach (var piece in new[] { "<", "<", "M", "<", "<", "o", "y", "a" })
        {
            if (piece != "<") Input.FeedText(piece);
            foreach (var down in new[] { true, false }) Input.FeedKey(piece == "<" ? "backspace" : piece.ToLowerInvariant(), down);
        }

        _stage.Frames(20);
        Assert.Equal("Joya", field.Text);
    }

    /// <summary>Cut letter by letter from its end, it stopped the game for a minute.</summary>
    [Fact]
    public void A_whole_book_is_pasted_at_once()
    {
        var field = Widgets.Touchable<TextField>("f", _canvas, 0, 0, 200, 60);
        (field.Limit, Device.Clipboard) = (16, new('a', 100_000));
        field.Focus();
        // Both keys are down before the single frame, so the paste and the cut to 16 letters fall
        // within the measured time.
        foreach (var key in new[] { "left ctrl", "v" }) Input.FeedKey(key, true);
        var watch = Stopwatch.StartNew();
        _stage.Frames();
        Assert.Equal(new('a', 16), field.Text);
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 5);
    }

    [Fact]
    public void Nobody_reads_or_copies_a_secret()
    {
        var field = Widgets.Touchable<TextField>("f", _canvas, 0, 0, 200, 60);
        (field.Kind, field.Line, Device.Clipboard) = (TextKind.Secret, Widgets.Make<Label>("line", field.Transform, 0, 0, 200, 60), "before");
        _stage.Play("tap f\ntype lamp");
        Input.FeedKey("left ctrl", true);
        // Ctrl stays down for both keys: a selects the text and c would copy it, yet the clipboard
        // keeps "before".
        foreach (var key in new[] { "a", "c" })
        {
            Input.FeedKey(key, true);
            _stage.Frames();
            Input.FeedKey(key, false);
        }

        Assert.Equal(("lamp", "••••", "before"), (field.Text, field.Line.Text, Device.Clipboard));
    }

    /// <summary>Otherwise the secret would appear in the field for the name.</summary>
    [Fact]
    public void Tab_leads_on_to_the_next_field()
    {
        // The second field has another parent than the first, so Tab has to find its way across
        // the tree.
        var row = new SceneObject("row", _canvas).Transform;
        var (name, secret) = (Widgets.Touchable<TextField>("name", _canvas, 0, 0, 200, 60), Widgets.Touchable<TextField>("secret", row, 0, 100, 200, 60));
        // The second Tab leads from the last field round to the first. Arriving by Tab selects
        // what is there, so "Moss" replaces "Fern" and "lamp" replaces "la".
        _stage.Play("tap name\ntype Fern\nkey tab\ntype la\nkey tab");
        // In a slow frame the key and the next text arrive together.
        Input.FeedText("Moss");
        Input.FeedKey("tab", true);
        Input.FeedText("lamp");
        _stage.Frames(2);
        Assert.Equal(("Moss", "lamp"), (name.Text, secret.Text));
        // From the only field it leads nowhere.
        name.Interactable = false;
        _stage.Play("key tab\ntype s");
        Assert.Equal("lamps", secret.Text);
    }

    [Fact]
    public void A_text_field_ends_on_enter_only()
    {
        var field = Widgets.Touchable<TextField>("f", _canvas, 0, 0, 200, 60);
        field.Line = Widgets.Make<Label>("line", field.Transform, 0, 0, 200, 60);
        (field.Limit, field.Placeholder, field.Line.Align) = (10, "Your name", Align.Left);
        field.Ended.Add(t => _told.Add("end " + t));
        // Text corrected by a listener is written back, and settles.
        field.Changed.Add(t =>
        {
            _told.Add(t);
            field.Text = t.Replace("o", "");
        });
        Assert.Equal("Your name", field.Line.Text);
        _stage.Play("tap f\ntype foo");
        // A touch elsewhere takes the focus away without raising Ended.
        _stage.Touch(new Vector2(0, 300));
        Assert.Equal((false, null), (field.Focused, Input.TypingAt));
        _stage.Play("tap f\ntype d\nkey return");
        Assert.Equal("foo, f, fd, end fd", string.Join(", ", _told));
        field.Focus();
        // Text still being composed shows in the line but isn't part of Text yet. Locking the
        // field ends the focus and keeps what was composed.
        Input.FeedComposing("かな");
        _stage.Frames();
        Assert.Equal(("fd", "fdかな"), (field.Text, field.Line.Text));
        field.Interactable = false;
        _stage.Frames();
        Assert.Equal((false, "fdかな"), (field.Focused, field.Text));
    }

    [Fact]
    public void A_script_drives_every_control()
    {
        Layouts.FromSources = true;
        // There is no assertion here: a step of the script that goes wrong has to throw out of
        // Play to fail the test.
        _stage.Play(File.ReadAllText(Path.Combine(Home.Root, "tests/scripts/controls.txt")));
    }
}
