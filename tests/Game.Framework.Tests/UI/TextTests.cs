using Client.DataModel;
using Client.DataModel.Tables;
using Client.Scenes;
using Plinth.UI;

namespace Sixfold.Game.Framework.Tests;

public class TextTests
{
    private readonly Stage _stage = new();

    private static Label NewLabel(float width = 200)
    {
        var label = new SceneObject("text").Add<Label>();
        (label.Size, label.Rich) = (20, true);
        label.Transform.Resize(width, 400);
        return label;
    }

    [Theory]
    [InlineData("「今日は、いい天気ですね。」と彼は言った。……そうだ、カードを引こう！", "「今日は、いい天気で\nすね。」と彼は言っ\nた。……そうだ、カー\nドを引こう！")]
    [InlineData("a\r\nb\rc", "a\nb\nc")]
    [InlineData("赤い<color=#ff0000>狐の提灯</color>と青い海</b>", "赤い<color=\"#ff0000\">狐の提灯</color>と青い海")]
    [InlineData("一二三四五六七\n<b>八九十一二三</b>", "一二三四五六七\n<b>八九十一二三</b>")]
    [InlineData("price 12,345 and 3.14 of \"it\"", "price 12,345 and 3.\n14 of it")]
    [InlineData("all the cards you don't show aren't seen", "all the cards you \ndon't show aren't \nseen")]
    [InlineData("all of this is well-known, Café’s e.g.", "all of this is \nwell-known, Café’s \ne.g.")]
    [InlineData("a < 3 and more", "a ")]
    [InlineData("a<>b", "ab")]
    public void Lines_break_as_in_Japanese_typesetting(string text, string lines)
    {
        var label = NewLabel();
        var broken = label.Object.Add<HyphenationJp>();
        broken.SetText(text);
        Assert.Equal(lines, label.Text);
        broken.SetEnabled(false);
        broken.SetText(text + "!");
        Assert.Equal(text.Replace("\r\n", "\n").Replace('\r', '\n') + "!", label.Text);
    }

    [Theory]
    [InlineData("<ruby=きつね>狐</ruby>と a <ruby=よる>夜 空</ruby>", "狐と a 夜 空", 2)]
    [InlineData("plain", "plain", 0)]
    [InlineData("<ruby=x>狐</ruby><ruby=よる", "狐<ruby=よる", 1)]
    [InlineData("<ruby=x></ruby>狐", "狐", 1)]
    public void Readings_leave_the_text(string source, string shown, int readings)
    {
        var label = NewLabel(600);
        var ruby = label.Object.Add<RubyText>();
        ruby.SetText("<ruby=a>一</ruby><ruby=b>二</ruby><ruby=c>三</ruby>");
        ruby.SetText(source);
        Assert.Equal((shown, readings), (label.Text, label.Transform.Count(t => t.Object.Active)));
    }

    [Fact]
    public void Readings_are_centred_over_their_base()
    {
        new SceneObject("canvas").Add<Canvas>();
        var label = NewLabel(400);
        label.Transform.SetParent(World.Find<Canvas>()!.Transform, false);
        var ruby = label.Object.Add<RubyText>();
        ruby.SetText("田 <ruby=たた>田田</ruby>田<ruby=x></ruby>");
        Loop.Frame(draw: true);
        var (first, second) = (label.Transform[0], label.Transform[1]);
        // 田 田田田: the two in the middle are half a space to the right of the centre.
        Assert.InRange(first.LocalPosition.X, 0, 5);
        Assert.InRange(first.LocalPosition.Y, 12, 20);
        Assert.False(second.Object.Get<Label>()!.Enabled);
    }

    [Fact]
    public void Labels_follow_their_text_id()
    {
        GameData.SetLocalDatabase(new DataAsset(new TextTable { Records = { new() { Id = "A", ja = "one\\ntwo" } } }) { Name = "texttable" });
        var label = NewLabel();
        var localizer = label.Object.Add<TextLocalizer>();
        localizer.TextId = "A";
        Assert.Equal("one\\ntwo", label.Text);
        localizer.Formatter = localizer.NewLineFormatter;
        localizer.TextId = "A";
        Assert.Equal("one\\ntwo", label.Text);
        localizer.Apply();
        Assert.Equal("one\ntwo", label.Text);
        localizer.TextId = "B";
        Assert.Equal("B", label.Text);
    }

    [Fact]
    public void Digits_change_their_width()
    {
        Assert.Equal("-１２", NumberTextHelper.ToFullWidth(-12));
        Assert.Equal("5a", NumberTextHelper.ToHalfWidth('５') + NumberTextHelper.ToHalfWidth('a'));
    }
}
