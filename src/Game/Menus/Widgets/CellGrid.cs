namespace Client.Scenes.Menus;

/// <summary>Fills a page with copies of one cell, row by row. The template marks the first place.</summary>
public static class CellGrid
{
    public static T[] Copy<T>(SceneObject? template, Transform page, int rows, int columns, float scale = 1) where T : Component
    {
        if (template == null) return [];
        var cells = new T[rows * columns];
        for (var i = 0; i < cells.Length; i++)
        {
            var cell = World.Copy(template).Transform;
            var (place, size) = (cell.AnchoredPosition, cell.Size * scale);
            cell.SetParent(page, keep: false);
            cell.LocalScale = new(scale);
            cell.AnchoredPosition = place + new Vector3(i % columns * size.X, -(i / columns) * size.Y, 0);
            cells[i] = cell.Object.Get<T>()!;
        }

        // A template in the page has done its work. One that stands apart is never seen, and the next screen copies it, too.
        if (template.Transform.Parent != null) template.Active = false;
        return cells;
    }
}
