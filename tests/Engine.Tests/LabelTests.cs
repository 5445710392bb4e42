/*
 * Checks how a label breaks lines, parses tags, places glyphs, measures itself and reuses glyph
 * pages. The constructor gives each test a label of size 20 in a box of 200 x 100, and tests then
 * change its text and call Draw, which runs one drawn frame and returns the mesh. Sizes and carets
 * are asked of the label itself. A letter is four corners in a row, from the upper left by way of
 * the upper right.
 */
namespace Sixfold.Engine.Tests;

public class LabelTests
{
    private readonly Label _label;

    public LabelTests()
    {
        Loop.Start(new HeadlessHost());
        _label = new SceneObject("label", new SceneObject("root").Add<Canvas>().Transform).Add<Label>();
        (_label.Size, _label.Align) = (20, Align.TopLeft);
        _label.Transform.SizeDelta = new(200, 100);
    }

    /// <summary>
    /// The corners are a copy, so a later frame can't change what a test has kept.
    /// </summary>
    private (int Quads, Vertex[] Corners) Draw()
    {
        Loop.Frame(draw: true);
        return (_label.Mesh.Count / 4, _label.Mesh.Vertices.ToArray());
    }

    [Fact]
    public void Letters_larger_than_all_memory_are_left_out()
    {
        (_label.Text, _label.Transform.LocalScale) = ("7", new(6000));
        // The letter would be 20 * 6000 = 120,000 pixels high. Getting through the frame without
        // an exception is the whole test.
        Draw();
    }

    // Twenty pixels per Japanese letter, ten letters per line
    [Theory]
    [InlineData("あいうえおかきくけこさしす", "あいうえおかきくけこ|さしす")]
    [InlineData("あいうえおかきくけこ。さ", "あいうえおかきくけ|こ。さ")]
    [InlineData("あいうえおかきくけ「さ」", "あいうえおかきくけ|「さ」")]
    [InlineData("one two three four five six seven", "one two three four |five six seven")]
    [InlineData("one two three four five", "one two three |four five")]
    [InlineData("one two three four\nfive", "one two three four|five")]
    [InlineData("one two three four five", "one two three |four five", Align.Top)]
    [InlineData("incomprehensibilitie so", "incomprehensibilitie |so", Align.Top)]
    [InlineData("1\n\n2\r\n3", "1||2|3")]
    [InlineData("incomprehensibilitiesandmore", "incomprehensibilitie|sandmore")]
    [InlineData("", "")]
    public void Lines_break_where_readers_expect_it(string text, string lines, Align align = Align.TopLeft)
    {
        (_label.Text, _label.Align) = (text, align);
        Draw();
        var caret = _label.CaretAt(0);
        var seen = "";
        for (var i = 0; i < text.Length; i++)
        {
            var next = _label.CaretAt(i);
            // Y grows upwards, so a caret more than 5 lower has reached a new line, and 27.9 is
            // the height of one. In "1\n\n2" the second break stands on a line of its own: one bar
            // there and another at the 2 make "1||2".
            while (next.Y < caret.Y - 5)
            {
                seen += "|";
                caret.Y -= 27.9f;
            }

            if (text[i] is not ('\n' or '\r')) seen += text[i];
        }

        // A full stop may not begin a line and an opening bracket may not end one, so either takes
        // a letter or itself down to the next line. A space at a break stays on the upper line.
        Assert.Equal(lines, seen);
    }

    [Theory]
    [InlineData("a b\nc", 3, "a b\nc")]
    [InlineData("<b>a</b><i>b</i>", 2, "")]
    [InlineData("<color=red>ab", 2, "")]
    [InlineData("<ruby=x>a</ruby>", 16, "")]
    [InlineData("1 < 2 > 0", 5, "")]
    [InlineData("<size=oops>", 11, "")]
    [InlineData("𠮷a", 3, "")]
    public void One_quad_for_each_character_but_spaces(string text, int quads, string plain)
    {
        (_label.Rich, _label.Text) = (true, text);
        // Tags that are unknown or have a bad value are drawn as text: "<ruby=x>a</ruby>" gives 8
        // + 1 + 7 = 16 quads.
        Assert.Equal(quads, Draw().Quads);
        _label.Rich = false;
        if (plain != "") Assert.Equal(plain.Count(c => c is not (' ' or '\n')), Draw().Quads);
    }

    [Theory]
    [InlineData("e\u0301")]
    [InlineData("N\u0303")]
    [InlineData("ê\u0303")]
    public void An_accent_typed_after_its_letter_is_above_it(string text)
    {
        (_label.Text, _label.Size) = (text, 60);
        var corners = Draw().Corners.Chunk(4).Select(quad => quad.Select(corner => corner.Place).ToArray()).ToArray();
        // The letter's quad comes first and the accent's second. Their middles must agree within
        // 1, and the accent's lower edge must be 0 to 10 above the letter's upper edge.
        Assert.Equal(corners[0].Average(c => c.X), corners[1].Average(c => c.X), 1f);
        Assert.InRange(corners[1].Min(c => c.Y) - corners[0].Max(c => c.Y), 0, 10);
    }

    [Fact]
    public void A_capital_I_has_bars_before_an_l()
    {
        Assert.True(WidthOfFirst("Ilo") > 1.5f * WidthOfFirst("Ino"));
        Assert.Equal(WidthOfFirst("lI"), WidthOfFirst("ll"));

        float WidthOfFirst(string text)
        {
            _label.Text = text;
            var corners = Draw().Corners[..4];
            return corners.Max(v => v.Place.X) - corners.Min(v => v.Place.X);
        }
    }

    [Fact]
    public void Sizes_are_known_at_once_and_pieces_add_up()
    {
        _label.Text = "漢字";
        // No frame has run yet: asking for the size does the layout.
        Assert.Equal(40, _label.PreferredSize.X, 0.01f);
        (_label.Rich, _label.Text) = (true, "漢字<size=200%>漢");
        Assert.Equal(80, _label.PreferredSize.X, 0.01f);
        _label.Text = "漢漢漢漢漢漢漢漢漢漢漢";
        var two = _label.PreferredSize.Y;
        // Eleven letters of 20 make 220, wider than the box. The preferred width ignores wrapping,
        // while the height counts the wrapped lines, and so it halves once Wrap is off.
        Assert.Equal(220, _label.PreferredSize.X, 0.01f);
        _label.Wrap = false;
        Assert.Equal(two / 2, _label.PreferredSize.Y, 0.01f);
        (_label.Wrap, _label.Overflow) = (true, Overflow.Shrink);
        _label.Transform.SizeDelta = new(200, 28);
        var (_, corners) = Draw();
        // The box reaches from -100 to 100, and 2 are allowed for the edges of the glyphs.
        // Shrinking affects the drawing and not the preferred size.
        Assert.InRange(corners.Max(v => v.Place.X), 50, 102);
        Assert.Equal(220, _label.PreferredSize.X, 0.01f);
    }

    [Fact]
    public void Modifiers_get_upper_corners_first()
    {
        _label.Object.Add<TopRed>();
        _label.Text = "ab";
        var (_, v) = Draw();
        Assert.True(v[0].Place.Y > v[3].Place.Y && v[1].Place.X > v[0].Place.X);
        uint red = new Color(1, 0, 0).Packed, white = Color.White.Packed;
        // The modifier sees six corners per letter, the mesh keeps four: two upper ones in red,
        // then two lower ones in white.
        Assert.Equal([red, red, white, white, red, red, white, white], v.Select(x => x.Color));
    }

    [Fact]
    public void A_still_picture_allocates_nothing()
    {
        _label.Text = "必殺技 Final Blow!";
        // The first frames fill glyph pages and buffers, so they run before the counting.
        for (var i = 0; i < 5; i++) Draw();
        // The runtime itself may allocate once while it recompiles a hot method.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Allocated()));

        // Calls Loop.Frame and not Draw, whose array copies would be counted too.
        static long Allocated()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 50; i++) Loop.Frame(draw: true);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void Emptied_pages_are_redrawn()
    {
        // Adds up the page's bytes under each letter, from the first corner's Uv to the third's.
        // It looks at the first run's page, so the letters have to share one.
        int Ink() => _label.Mesh.Vertices.ToArray().Chunk(4).Sum(q =>
        {
            var page = (GlyphPage)_label.Mesh.Runs[0].Texture;
            var (left, top) = ((int)MathF.Round(q[0].Uv.X * GlyphPage.Edge), (int)MathF.Round(q[0].Uv.Y * GlyphPage.Edge));
            var (right, bottom) = ((int)MathF.Round(q[2].Uv.X * GlyphPage.Edge), (int)MathF.Round(q[2].Uv.Y * GlyphPage.Edge));
            return Enumerable.Range(top, bottom - top).Sum(y => page.Pixels.AsSpan(y * GlyphPage.Edge + left, right - left).ToArray().Sum(b => b));
        });
        _label.Text = "漢字";
        Draw();
        var ink = Ink();
        _label.Object.Active = false;
        var large = new SceneObject("large", _label.Transform.Parent).Add<Label>();
        large.Size = 500;
        // Each huge new character needs room on a page. The small label is hidden meanwhile, so
        // its glyphs may be thrown out, and after four more emptyings they have to be drawn anew.
        for (var (i, emptied) = (0, Glyphs.Emptied); Glyphs.Emptied < emptied + 4; i++)
        {
            large.Text = char.ToString((char)(0x4e00 + i));
            Draw();
        }

        _label.Object.Active = true;
        Draw();
        // Without this, two blank pictures would pass as equal.
        Assert.True(ink > 1000);
        Assert.Equal(ink, Ink());
    }

    private sealed class TopRed : Component, IMeshModifier
    {
        public void Modify(List<Vertex> triangles)
        {
            // Of the six corners of a letter's two triangles, 0, 1 and 5 are the upper ones.
            for (var i = 0; i < triangles.Count; i++)
                triangles[i] = triangles[i] with { Color = (i % 6 is 0 or 1 or 5 ? new Color(1, 0, 0) : Color.White).Packed };
        }
    }
}
