using Client.DataModel.Tables;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventNotEnoughDiceButtonId { None, PurchaseDice, Exchange, Close }

/// <summary>No dice are left: the player waits, buys some, or goes to the stall.</summary>
public sealed class LayerSeasonEventNotEnoughDiceDialog : LayerSeasonEventDialog<LayerSeasonEventNotEnoughDiceButtonId>
{
    /// <summary>When the next die comes back, and what a set costs right now.</summary>
    [Scene] private Label? _dialogBodyLabel, _purchaseDiceSetNameLabel, _purchaseDiceGemCountLabel;

    private SeasonEventDiceRecord? DiceRecord => GameData.SeasonEventDiceTable?[Model.EventRecord?.SeasonEventDiceId ?? 0];

    public static Answer Open(StateStack s, IOpener from) =>
        WayIn.Dialog<LayerSeasonEventNotEnoughDiceDialog>(s, from, "SeasonEvent_NotEnoughDiceDialog", from.Opener.Model);

    protected override void Show(object? about)
    {
        _dialogBodyLabel?.Text = Model.NextDie is { } wait ? GameData.GetLocalizedText("SEASON_EVENT_NEXT_DIE", TimeTexts.Wait(wait)) : "";
        _purchaseDiceSetNameLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_PURCHASE_DICE_SET_NAME", DiceRecord?.DiseSet ?? 0);
        _purchaseDiceGemCountLabel?.Text = $"{DiceRecord?.Count}";
    }

    protected override void Act(StateStack s, LayerSeasonEventNotEnoughDiceButtonId button)
    {
        if (button == LayerSeasonEventNotEnoughDiceButtonId.PurchaseDice) s.Push(StatePurchaseDiceDialog_(s));
        else if (button == LayerSeasonEventNotEnoughDiceButtonId.Exchange) Close(s, "decide_small", DialogButtonId.Button2);
        else Close(s, "cancel");
    }

    private IEnumerator StatePurchaseDiceDialog_(StateStack s)
    {
        SoundManager.PlayCommon("decide_small");
        if (DiceRecord is not { } set) yield break;
        if (Model.TotalGem < set.Count)
        {
            PushStateMissingGems(s);
            yield return null;
            if (Model.TotalGem < set.Count) yield break;
        }

        // The dialog counts the set's dice one by one, unless its price can't be divided by them.
        var dice = set.Count % set.DiseSet == 0 ? set.DiseSet : 1;
        var answer = MenuStateDelegates.PushStateShowCountDialog(s, this, "SEASONEVENT-PURCHASE_DICE_DIALOG", new(
            dice, dice, set.Count / dice, set.ItemId, (int)GameData.ItemObjectIdToItemType(set.ItemId), GameData.ItemIdToSprite(Model.TicketId, true), false));
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        SharedStateDelegates.PushStateRequestBuyDiceSetSeasonEventApi(s, Model.EventId);
        yield return null;
        if ((ErrorCode)s.Error == ErrorCode.Not_Enough_Gem) PushStateMissingGems(s);
        else if (IsAnswered(s))
        {
            Model.TakeRecoveredDice();
            // Nothing is left to decide here, so the good news is shown alone.
            PushStateTransitionOutAnimation(s, MoveSeconds, isPullLayer: false);
            yield return null;
            MenuStateDelegates.PushStateShowItemDialog(
                s, this, [new(new ModelItem(Model.TicketId, set.DiseSet))], "SEASONEVENT-PURCHASE_DICE_COMPLETE_DIALOG", isBlackFrame: false);
            yield return null;
            Result?.ResultDialogButtonId = DialogButtonId.Button1;
            MenuStateDelegates.PushStatePullLayer(s, this);
        }

        yield return null;
    }
}
