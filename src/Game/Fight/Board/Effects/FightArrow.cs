namespace Client.Scenes.Fight;

/// <summary>An arrow on the board, from one circle towards a place. Its template points along the depth axis and has the length given here.</summary>
internal static class FightArrow
{
    private const float Length = 2, Width = 2;

    /// <summary>Hidden until it is laid. Null if the screen has no such template.</summary>
    public static SceneObject? New(ModelFight model, string template)
    {
        var arrow = model.NewObject(template);
        // Over the cards, below the numbers that show their power.
        arrow?.Transform.SetParent(model.MainLayerContext?.P1.LayerOfCards, keep: false);
        return arrow;
    }

    /// <summary>Without a place to point at it hides.</summary>
    public static void Lay(SceneObject? arrow, CircleController? from, Vector3? to) => Lay(arrow, from?.CardSlot?.Position, to);

    public static void Lay(SceneObject? arrow, Vector3? from, Vector3? to)
    {
        GameHelper.SetActive(arrow, from != null && to != null);
        if (arrow == null || from is not { } start || to is not { } end) return;
        arrow.Transform.Position = start;
        arrow.Transform.LookAt(end);
        arrow.Transform.LocalScale = new(Width, Width, Vector3.Distance(start, end) / Length);
    }
}
