namespace Client.Scenes.Fight;

/// <summary>What a touch on the board means. Only the topmost object counts.</summary>
public static class BoardTouch
{
    public static CardNodes? Card(BehaviourProxy? proxy) => BehaviourProxy.GetAs<CardNodes>(proxy);

    /// <summary>A card on the field stands for its circle.</summary>
    public static CircleController? Circle(BehaviourProxy? proxy)
    {
        var circle = BehaviourProxy.GetAs<CircleController>(proxy);
        if (circle != null) return circle;
        return Card(proxy)?.Unit is { ZoneId: ZoneId.Field } unit ? unit.Player?.GetCircleController(unit.CircleId) : null;
    }

    /// <summary>The touched card, wherever it is; a circle stands for the one on it.</summary>
    public static CardNodes? AnyCard(BehaviourProxy? proxy)
    {
        var card = Card(proxy);
        return card != null ? card : BehaviourProxy.GetAs<CircleController>(proxy)?.Card;
    }

    /// <summary>A circle stands for the card on it.</summary>
    public static CardNodes? FieldCard(BehaviourProxy? proxy)
    {
        var card = Card(proxy);
        return card?.OnCircle == true ? card : BehaviourProxy.GetAs<CircleController>(proxy)?.Card;
    }
}
