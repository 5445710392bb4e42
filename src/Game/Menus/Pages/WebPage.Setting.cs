using Stack = Sixfold.Engine.Stack;

namespace Client.Scenes.Menus;

/// <summary>Puts the pieces of a page one below the other, each as a copy of a pattern.</summary>
public sealed partial class WebPage
{
    /// <summary>The space before each column except the first, and at the ends of a row.</summary>
    private const float Gap = 24, Margins = 24;

    private Transform Column => _scroll!.Content!;

    private void Set(List<PagePiece> pieces)
    {
        foreach (var old in Column.ToArray())
        {
            old.Object.Active = false;
            World.Destroy(old.Object);
        }

        Column.Object.Get<Stack>()!.Stretch = true;
        foreach (var piece in pieces) Put(piece, Column, "");
        if (_trail.Count > 0) Copy("Back", Column).All<Button>(Reach.Below)[0].Clicked.Add(GoBack);
        Spread();
        _scroll!.Position = Vector2.One;
    }

    /// <param name="piece">The piece to add.</param>
    /// <param name="into">A column.</param>
    /// <param name="place">Patterns whose names begin with this are preferred.</param>
    private void Put(PagePiece piece, Transform into, string place)
    {
        switch (piece)
        {
            case PageWords words: Write(Copy(words.Pattern, into, place), words); break;
            case PageButton link: Link(Copy("Button", into, place), link); break;
            case PagePicture picture: Show(Copy("Picture", into, place), picture); break;
            case PageRule: Copy("Rule", into, place); break;
            case PageTable table: Fill(table, into); break;
            case PageFields fields: Fold(fields, Copy("Fields", into, place).Get<Grid>()!); break;
        }
    }

    private SceneObject Copy(string pattern, Transform into, string place = "") =>
        World.Copy(_patterns.ContainsKey(place + pattern) ? Pattern(place + pattern) : Pattern(pattern), into);
    private SceneObject Pattern(string name) =>
        _patterns.TryGetValue(name, out var pattern) ? pattern! : throw new InvalidDataException($"WebPage.ui has no pattern '{name}'");

    private void Write(SceneObject o, PageWords words)
    {
        o.All<PageText>(Reach.Below)[0].Show(words, Pattern("Link"), Follow);
        if (words.Depth > 0 && o.Get<Stack>() is Stack stack) stack.Padding += new Vector4(words.Depth * stack.Padding.X, 0, 0, 0);
    }

    private void Link(SceneObject o, PageButton link)
    {
        o.All<Label>(Reach.Below)[0].Text = link.Text;
        o.All<Button>(Reach.Below)[0].Clicked.Add(() => Follow(link.Address));
    }

    /// <summary>Shows a picture in its own or its requested size, but no larger than the pattern.</summary>
    private void Show(SceneObject o, PagePicture picture)
    {
        var sprite = FindPicture(picture.Source);
        o.Active = sprite != null;
        if (sprite == null) return;
        var image = o.All<Image>(Reach.Below)[0];
        var size = picture.Width > 0 ? sprite.Size * (picture.Width / sprite.Size.X) : sprite.Size;
        var most = image.Transform.Size;
        size *= MathF.Min(1, MathF.Min(most.X / size.X, most.Y / size.Y));
        image.Sprite = sprite;
        image.Transform.Resize(size.X, size.Y);
        if (CardTapped is not { } tell || CardOf(picture.Source) is not (> 0 and var card)) return;
        image.Touchable = true;
        image.Object.GetOrAdd<Button>().Clicked.Add(() => tell(card));
    }

    /// <summary>The first column takes the width that the others leave.</summary>
    private void Fill(PageTable table, Transform into)
    {
        var whole = Copy("Table", into).Transform;
        var made = table.Rows.Select(cells =>
        {
            var row = Copy("Row", whole).Transform;
            return cells.Select(cell =>
            {
                var o = Copy(cell.Pattern, row);
                Write(o, cell);
                return o.All<Label>(Reach.Below)[0];
            }).ToArray();
        }).ToArray();
        var room = Column.Size.X - Margins;
        var wishes = new float[made.Max(row => row.Length)];
        foreach (var row in made)
            for (var i = 0; i < row.Length; i++) wishes[i] = MathF.Max(wishes[i], row[i].PreferredSize.X + Gap);
        var others = wishes.Skip(1).Sum();
        var shrink = MathF.Min(1, room * 0.6f / MathF.Max(others, 1));
        for (var i = 1; i < wishes.Length; i++) wishes[i] *= shrink;
        if (wishes.Length > 0) wishes[0] = room - others * shrink;
        foreach (var row in made)
        {
            for (var i = 0; i < row.Length; i++)
            {
                var cell = row[i].Transform.Parent!;
                cell.Resize(wishes[i], cell.Size.Y);
                row[i].Align = i == 0 ? Align.Left : Align.Right;
            }
        }
    }

    /// <summary>All fields are as high as the highest one, and their contents begin at the same height.</summary>
    private void Fold(PageFields page, Grid grid)
    {
        var columns = Math.Min(grid.Columns, page.Fields.Count);
        var width = Column.Size.X / columns;
        (grid.Columns, grid.Cell) = (columns, new(width, 1));
        var bodies = page.Fields.Select(pieces =>
        {
            var body = Copy("Field", grid.Transform).Get<PageField>()!.Body!;
            body.Resize(width - 20, body.Size.Y);
            foreach (var piece in pieces) Put(piece, body, "Field");
            return body;
        }).ToArray();
        var highest = bodies.Max(body => body.Size.Y);
        foreach (var body in bodies) body.AnchoredPosition = body.AnchoredPosition with { Y = (highest - body.Size.Y) / 2 };
        grid.Cell = new(width, highest + 20);
    }

    /// <summary>Folded sheets take the space that is left on the page.</summary>
    private void Spread()
    {
        var sheets = Column.Object.All<Grid>(Reach.Below);
        if (sheets.Count == 0) return;
        var left = MathF.Max(0, _scroll!.Transform.Size.Y - Column.Size.Y) / sheets.Count;
        foreach (var sheet in sheets)
        {
            var (fields, columns) = (sheet.Object.All<PageField>(Reach.Below), sheet.Columns);
            var rows = (fields.Count + columns - 1) / columns;
            sheet.Cell += new Vector2(0, left / rows);
            for (var i = 0; i < fields.Count; i++) fields[i].Fold(sheet.Cell, last: i % columns == columns - 1, lowest: i / columns == rows - 1);
        }
    }
}
