using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerEventFightCountButtonId { None, CountAdd, CountPull, CountMax, CountMin, FightStart, Close }

/// <summary>How many at once? As many as tickets and the day allow. The first button's answer carries the count.</summary>
public sealed class LayerEventFightCount : LayerMenuDialogBase
{
    private const float Seconds = 0.15f;

    private readonly Clicked<LayerEventFightCountButtonId> _clicked = new();

    [Scene] private Label? _countLabel, _beforeLabel, _afterLabel;
    [Scene] private Button? _countAdd, _countPull, _countMax, _countMin;
    [Scene] private Image? _ticketImage;

    private EventFight _fight = null!;
    private long _tickets;
    private int _count, _most;

    /// <param name="argv">Answer, camera, the fight, the tickets that there are.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (_fight, _tickets) = ((EventFight)argv![2]!, (long)argv[3]!);
        _most = LayerHomeCharacterFightQuickFightCountDialog.MostFights((int)_tickets, _fight.Cost, _fight.MostQuickFights, _fight.Left);
        CloseId = DialogButtonId.Button10;
        _ticketImage?.Sprite = GameData.ItemIdToSprite(_fight.TicketId, true);
        _clicked.Clear();
        Show(1);
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, Seconds);
        Fsm.Push(StateInit_);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
    }

    [SceneCall] public override void OnClickedButton(string id) => _clicked.Take(id, Interactable);

    private void Show(int count)
    {
        _count = Math.Clamp(count, 1, _most);
        _countLabel?.Text = $"{_count}";
        _beforeLabel?.Text = $"{_tickets:N0}";
        _afterLabel?.Text = $"{_tickets - (long)_count * _fight.Cost:N0}";
        foreach (var less in (Button?[])[_countPull, _countMin]) less?.Interactable = _count > 1;
        foreach (var more in (Button?[])[_countAdd, _countMax]) more?.Interactable = _count < _most;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (_clicked.Id)
        {
            case LayerEventFightCountButtonId.CountAdd: Show(_count + 1); break;
            case LayerEventFightCountButtonId.CountPull: Show(_count - 1); break;
            case LayerEventFightCountButtonId.CountMax: Show(_most); break;
            case LayerEventFightCountButtonId.CountMin: Show(1); break;
            case LayerEventFightCountButtonId.FightStart when _tickets >= (long)_count * _fight.Cost:
                SoundManager.PlayCommon("decide_small");
                (Result!.ResultDialogButtonId, Result.ResultDialogSelectId) = (DialogButtonId.Button1, _count);
                PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
                // Who fights goes home first when a season has ended.
                MenuStateDelegates.PushStateSeasonChange(s);
                return StateStackResult.Yield;
            case LayerEventFightCountButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Result!.ResultDialogButtonId = DialogButtonId.Button10;
                PushStateTransitionOutAnimation(s, Seconds, isPullLayer: true);
                return StateStackResult.Yield;
            default: return StateStackResult.Yield;
        }

        SoundManager.PlayCommon("select");
        return StateStackResult.Yield;
    }
}
