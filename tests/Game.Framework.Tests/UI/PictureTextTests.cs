using Plinth.UI;

namespace Sixfold.Game.Framework.Tests;

public class PictureTextTests
{
    private readonly Stage _stage = new();

    /// <summary>Each digit has its own width, starting with 10 for the zero.</summary>
    private static T New<T, TChar>() where T : GlyphText<TChar>, new() where TChar : GlyphChar, new()
    {
        var template = SceneObject.Template("Char");
        template.Add<Image>();
        template.Add<Sprite3D>();
        template.Add<TChar>();
        var text = new SceneObject("text").Add<T>();
        typeof(T).GetProperty("CharPrefab")!.DeclaringType!.GetProperty("CharPrefab")!.SetValue(text, template);
        for (var c = '0'; c <= '9'; c++)
            text.GlyphMap.Add(c, new Glyph { Sprite = new() { Texture = Texture.White, Area = new(0, 0, 2 * (10 + c - '0'), 40) } });
        return text;
    }

    private static string Places<TChar>(GlyphText<TChar> text) where TChar : GlyphChar =>
        string.Join(' ', text.Characters.Where(c => c.Object.Active).Select(c => c.Transform.AnchoredPosition.X));

    [Theory]
    [InlineData(SpriteTextAlignment.Left, false, "3 20.5 38", "3 20.5 38")]
    [InlineData(SpriteTextAlignment.Right, false, "-33 -15.5 2", "-49 -31.5 -14")]
    [InlineData(SpriteTextAlignment.Center, false, "-18 0 18", "-23 -5.5 12")]
    [InlineData(SpriteTextAlignment.Right, true, "-25 -13 0", "-37 -25 -12")]
    public void Characters_stand_side_by_side(SpriteTextAlignment alignment, bool kerning, string canvas, string space)
    {
        var (text, sprites) = (New<UGuiText, UGuiChar>(), New<SpriteText, SpriteChar>());
        (text.Alignment, text.Kerning, text.Margine, text.Buffer) = (alignment, kerning, 2, new("012"));
        (sprites.Alignment, sprites.Kerning, sprites.Margine, sprites.Buffer) = (alignment, kerning, 2, new("012"));
        _stage.Frames();
        Assert.Equal((canvas, space), (Places(text), Places(sprites)));
        text.Buffer.Clear();
        _stage.Frames();
        Assert.Equal(("", 3, 0), (Places(text), text.Characters.Count, text.GetTotalWidth()));
    }

    [Fact]
    public void Numbers_show_what_their_limits_allow()
    {
        var number = New<UGuiNumber, UGuiChar>();
        (number.MinValue, number.MaxValue, number.Value) = (-5, 99, 1234);
        _stage.Frames();
        Assert.Equal(("99", 1234, 99), (number.Buffer!.ToString(), number.Value, number.CurrentValue));
        number.Formatter = number.SignedFormatter;
        foreach (var (value, shown) in new[] { (5, "+5"), (0, "0"), (-7, "-5") })
        {
            number.Value = value;
            _stage.Frames();
            Assert.Equal(shown, number.Buffer.ToString());
        }

        Assert.False(number.IsDirty);
        number.SetColor(Color.Black);
        Assert.True(number.IsDirty);
        _stage.Frames();
        Assert.Equal(Color.Black, number[0]!.Image!.Color);
    }

    [Theory]
    [InlineData(SpriteGaugeIncreaseType.Constant, 90, 80)]
    [InlineData(SpriteGaugeIncreaseType.Deceleration, 82.727f, 69.091f)]
    [InlineData(SpriteGaugeIncreaseType.Instant, 50, 50)]
    public void Gauges_go_to_their_value_in_steps(SpriteGaugeIncreaseType type, float first, float second)
    {
        var gauge = new SceneObject("gauge").Add<SpriteGauge>();
        typeof(SpriteGauge).GetField("_increaseType", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.SetValue(gauge, type);
        gauge.RequestValue = 50;
        gauge.Tick(0.05f);
        Assert.Equal(first, gauge.CurrentValue, 0.01f);
        gauge.RequestValue = 50.00001f;
        gauge.Tick(0.045f);
        Assert.Equal(second, gauge.CurrentValue, 0.01f);
        gauge.Tick(0.2f);
        Assert.Equal((50, 0.5f), (gauge.CurrentValue, gauge.Transform.LocalScale.X));
    }
}
