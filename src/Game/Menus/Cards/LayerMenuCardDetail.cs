namespace Client.Scenes.Menus;

/// <summary>One card large, with its text.</summary>
public sealed partial class LayerMenuCardDetail : LayerMenuDialogBase
{
    public enum CardDetailActionCategory { Craft, Materialize, Trigger, Add, Remove }

    /// <summary>What was done there.</summary>
    public readonly record struct CardDetailAction(long CardId, CardDetailActionCategory Action, TriggerId Trigger = TriggerId.None);

    /// <summary>Turns to that card.</summary>
    public void UpdateCard(StateStack s, long cardId) => NotBuilt.Answer();
}

/// <summary>The screen below the card detail. It is told what was done there when the detail closes.</summary>
public interface ICardDetail
{
    /// <param name="actions">In the order in which they were done; the screen empties the list.</param>
    /// <param name="id">The card shown last.</param>
    void UpdateCardDetail(List<LayerMenuCardDetail.CardDetailAction> actions, long id);
}
