namespace Client.Scenes.Fight;

/// <summary>Cards side by side in an area that scrolls, in one line or in several.</summary>
public static class CardRow
{
    private const float Gap = 12;

    public static void Lay(ScrollArea? area, IReadOnlyList<CardNodes> cards, float scale, int lines)
    {
        if (area?.Content == null) return;
        // They would give each card its full width.
        var (flow, fit) = (area.Content.Object.Get<Sixfold.Engine.Stack>(), area.Content.Object.Get<Fit>());
        if (flow != null) flow.Enabled = false;
        if (fit != null) fit.Enabled = false;
        var step = new Vector2(FightDefines.CardSize.X, FightDefines.CardSize.Y) * scale + new Vector2(Gap);
        var columns = (cards.Count + lines - 1) / lines;
        area.Content.Resize(MathF.Max(columns * step.X, area.Viewport?.Size.X ?? 0), lines * step.Y);
        foreach (var (i, card) in cards.Index())
        {
            if (!card.IsDrawn) continue;
            card.Transform.AnchorMin = card.Transform.AnchorMax = new(0.5f);
            card.Transform.LocalScale = new(scale, scale, 1);
            card.Transform.AnchoredPosition = new((i % columns - (columns - 1) / 2f) * step.X, ((lines - 1) / 2f - i / columns) * step.Y, 0);
        }

        area.Position = Vector2.Zero;
    }
}
