namespace Client.Scenes.Fight;

/// <summary>Cards side by side in an area that scrolls, in one line or in several.</summary>
public static class CardRow
{
    private const float Gap = 12;
    private const int GridColumns = 5;
    private const float GridScale = 0.6f, GridMargin = 20;
    private static readonly Vector2 GridCorner = new(-210, 80), GridStep = new(106, 146);

    /// <summary>Centred, and as even as the lines allow.</summary>
    public static void Lay(ScrollArea? area, IReadOnlyList<CardNodes> cards, float scale, int lines)
    {
        if (area?.Content == null) return;
        Free(area.Content);
        var step = new Vector2(FightDefines.CardSize.X, FightDefines.CardSize.Y) * scale + new Vector2(Gap);
        var columns = (cards.Count + lines - 1) / lines;
        area.Content.Resize(MathF.Max(columns * step.X, area.Viewport?.Size.X ?? 0), MathF.Max(lines * step.Y, area.Viewport?.Size.Y ?? 0));
        foreach (var (i, card) in cards.Index())
        {
            if (!card.IsDrawn) continue;
            card.Transform.AnchorMin = card.Transform.AnchorMax = new(0.5f);
            card.Transform.LocalScale = new(scale, scale, 1);
            card.Transform.AnchoredPosition = new((i % columns - (columns - 1) / 2f) * step.X, ((lines - 1) / 2f - i / columns) * step.Y, 0);
        }

        area.Position = Vector2.UnitY;
    }

    /// <summary>As large as the area allows, but never too small to read: then the area scrolls.</summary>
    public static void Fill(ScrollArea? area, IReadOnlyList<CardNodes> cards, float smallest, float largest)
    {
        if (area?.Viewport == null) return;
        var (room, card) = (area.Viewport.Size, FightDefines.CardSize);
        var (scale, lines) = Enumerable.Range(1, 4).Select(n => (MathF.Min((room.X / Share(n) - Gap) / card.X, (room.Y / n - Gap) / card.Y), n)).Max();
        if (scale < smallest) (scale, lines) = (smallest, Share((int)(room.X / (smallest * card.X + Gap))));
        Lay(area, cards, MathF.Min(scale, largest), lines);

        int Share(int parts) => Math.Max(1, (cards.Count + parts - 1) / parts);
    }

    /// <summary>Five per line, from the upper left corner on.</summary>
    public static void LayGrid(ScrollArea? area, IReadOnlyList<CardNodes> cards)
    {
        if (area?.Content == null) return;
        Free(area.Content);
        area.Content.Resize(area.Viewport?.Size.X ?? area.Content.Size.X, GridMargin + GridStep.Y * ((cards.Count + GridColumns - 1) / GridColumns));
        foreach (var (i, card) in cards.Index())
        {
            if (!card.IsDrawn) continue;
            card.Transform.AnchorMin = card.Transform.AnchorMax = new(0.5f, 1);
            card.Transform.LocalScale = new(GridScale, GridScale, 1);
            card.Transform.AnchoredPosition = new(GridCorner.X + GridStep.X * (i % GridColumns), -GridCorner.Y - GridStep.Y * (i / GridColumns), 0);
        }

        area.Position = Vector2.UnitY;
    }

    /// <summary>The area's own layout would give each card its full width.</summary>
    private static void Free(Transform content)
    {
        var (flow, fit) = (content.Object.Get<Sixfold.Engine.Stack>(), content.Object.Get<Fit>());
        if (flow != null) flow.Enabled = false;
        if (fit != null) fit.Enabled = false;
    }
}
