namespace Sixfold.Game.Menus.Tests;

public class PageReaderTests
{
    [Theory]
    [InlineData("<h1>Lamps</h1><p>Two\n  of <b>them</b>.<p>And <i>one</i><br>\n more", "Title Lamps | Text Two of <b>them</b>. | Text And <i>one</i>\nmore")]
    [InlineData("<head><title>x</title><style>p { }</style></head><!-- <p>no --> <script>if (a < b) '<p>'</script>yes<marquee> all</marquee>", "Text yes all")]
    [InlineData("1 &lt; 2 &amp; &lt;b&gt; caf&eacute; <3", "Text 1 <<b></b> 2 & <<b></b>b> café <<b></b>3")]   // a label shows an angle bracket with an empty tag after it as a bracket
    [InlineData("<ul><li>a<ul><li>b</ul><li>c</ul><ol><li>d<li>e</ol>", "Item • a | Item •1 b | Item • c | Item 1. d | Item 2. e")]
    [InlineData("to <a href='x?a=1&amp;b=2'>the <b>lamps</b></a> and <a href=y>on</a>.", "Text to <color=link>the <b>lamps</b></color> and <color=link>on</color>. [the <b>lamps</b>: x?a=1&b=2] [on: y]")]
    [InlineData("<p><a href=\"/m\">To the <b>market</b></a> </p>", "Button To the market: /m")]
    [InlineData("<img src='ui@gem' width=84><hr><img src=a.png>", "Picture ui@gem 84 | Rule | Picture a.png 0")]
    [InlineData("<table><tr><th>Card<th>Odds<tr><td>Fox<td>1 %</table>", "Table Card; Odds / Fox; 1 %")]
    [InlineData("<section><h2>A</h2></section> <section>b</section><p>c<section>d", "Fields (Head A) (Text b) | Text c | Fields (Text d)")]
    [InlineData("<a href=x><p>half <a", "Text half <<b></b>a")]
    [InlineData("", "")]
    public void A_page_in_pieces(string html, string pieces) => Assert.Equal(pieces, string.Join(" | ", PageReader.Read(html).Select(Tell)));

    private static string Tell(PagePiece piece) => piece switch
    {
        PageWords words => $"{words.Pattern} {(words.Mark == "" ? "" : $"{words.Mark}{(words.Depth > 0 ? words.Depth : "")} ")}{words.Text}"
            + string.Concat(words.Links.Select(link => $" [{words.Text[link.Start..link.End].Replace("<color=link>", "").Replace("</color>", "")}: {link.Address}]")),
        PageButton button => $"Button {button.Text}: {button.Address}",
        PagePicture picture => $"Picture {picture.Source} {picture.Width}",
        PageRule => "Rule",
        PageTable table => "Table " + string.Join(" / ", table.Rows.Select(row => string.Join("; ", row.Select(cell => cell.Text)))),
        PageFields fields => "Fields " + string.Join(" ", fields.Fields.Select(field => $"({string.Join(" | ", field.Select(Tell))})")),
        _ => "?",
    };
}
