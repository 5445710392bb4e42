using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerEventFightCountButtonId;

namespace Client.Scenes.Menus;

public enum LayerEventFightCountButtonId { None, CountAdd, CountPull, CountMax, CountMin, FightStart, Close }

/// <summary>How many fights at once: as many as the tickets and the day allow. The first button's answer carries the number.</summary>
public class LayerEventFightCount : LayerMenuButtonsDialog<LayerEventFightCountButtonId>
{
    [Scene] private Label? _countLabel, _beforeTicket, _afterTicket;
    [Scene] private Button? _countAdd, _countPull, _countMax, _countMin;
    [Scene] private Image? _ticketImage;

    private EventFightData _fight = null!;
    private long _challengeItemCount;
    private int _count, _most;

    protected virtual int MaxFightCount => MenuDefines.QuickFightMaxCount;

    /// <summary>The answer's choice is the number of fights.</summary>
    public static Answer Open(StateStack s, IOpener from, EventFightData fight)
    {
        var model = (ModelEvent)from.Opener.Model!;
        return WayIn.Dialog<LayerEventFightCount>(s, from, model.Screens.FightCount, fight, model.GetTicketCount);
    }

    /// <param name="argv">Answer, camera, the fight, the player's number of tickets.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (_fight, _challengeItemCount) = ((EventFightData)argv![2]!, (long)argv[3]!);
        _most = LayerHomeCharacterFightQuickFightCountDialog.MostFights(
            (int)_challengeItemCount, _fight.ChallengeItemConsumption, MaxFightCount, _fight.FightsLeft);
        CloseId = DialogButtonId.Button10;
        _ticketImage?.Sprite = GameData.ItemIdToSprite(_fight.ChallengeItemId, true);
        UpdateFightCount(1);
        Open();
    }

    private void UpdateFightCount(int count)
    {
        _count = Math.Clamp(count, 1, _most);
        _countLabel?.Text = $"{_count}";
        _beforeTicket?.Text = $"{_challengeItemCount:N0}";
        _afterTicket?.Text = $"{_challengeItemCount - (long)_count * _fight.ChallengeItemConsumption:N0}";
        foreach (var less in (Button?[])[_countPull, _countMin]) less?.Interactable = _count > 1;
        foreach (var more in (Button?[])[_countAdd, _countMax]) more?.Interactable = _count < _most;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.CountAdd: UpdateFightCount(_count + 1); break;
            case ButtonId.CountPull: UpdateFightCount(_count - 1); break;
            case ButtonId.CountMax: UpdateFightCount(_most); break;
            case ButtonId.CountMin: UpdateFightCount(1); break;
            case ButtonId.FightStart when _challengeItemCount >= (long)_count * _fight.ChallengeItemConsumption:
                SoundManager.PlayCommon("decide_small");
                (Result!.ResultDialogButtonId, Result.ResultDialogSelectId) = (DialogButtonId.Button1, _count);
                Close(s);
                // If a season has ended, the player goes home before the fights.
                MenuStateDelegates.PushStateSeasonChange(s);
                return StateStackResult.Yield;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Result!.ResultDialogButtonId = DialogButtonId.Button10;
                Close(s);
                return StateStackResult.Yield;
            default: return StateStackResult.Yield;
        }

        SoundManager.PlayCommon("select");
        return StateStackResult.Yield;
    }
}
