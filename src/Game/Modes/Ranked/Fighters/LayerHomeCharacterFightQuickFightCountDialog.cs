using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerHomeCharacterFightQuickFightCountDialogButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeCharacterFightQuickFightCountDialogButtonId { None, CountAdd, CountPull, CountMax, CountMin, FightStart, Close }

/// <summary>How many fights at once: the frame shows a card for each. The first button's answer carries the number.</summary>
public sealed class LayerHomeCharacterFightQuickFightCountDialog : LayerMenuButtonsDialog<LayerHomeCharacterFightQuickFightCountDialogButtonId>
{
    public const int MIN_FIGHT_COUNT = 1;

    [Scene] private Label? _quickFightCount, _beforeStamina, _afterStamina;
    [Scene] private Button? _pullButton, _addButton, _maxButton, _minButton;
    [Scene] private SceneObject? _lockImage;
    /// <summary>The cards in the order in which they join.</summary>
    [Scene] private SceneObject[] _cards = [];

    public int MAX_FIGHT_COUNT { get; } = MenuDefines.QuickFightMaxCount;
    public int FightCount { get; private set; } = MIN_FIGHT_COUNT;
    public int StaminaConsumption { get; private set; }
    public bool IsRestrictionFight { get; private set; }
    public int RestrictionCount { get; private set; }
    public ModelHome? ModelHome { get; private set; }

    /// <summary>How many fights the player's stamina and the day allow, at least one.</summary>
    public static int MostFights(int stamina, int cost, int most, int? left) =>
        Math.Max(MIN_FIGHT_COUNT, Math.Min(cost > 0 ? stamina / cost : most, Math.Min(most, left ?? most)));

    /// <summary>The answer's choice is the number of fights.</summary>
    public static Answer Open(StateStack s, IOpener from, int price, FightersGradeData grade) =>
        WayIn.Dialog<LayerHomeCharacterFightQuickFightCountDialog>(
            s, from, "Home_CharacterFightQuickFightCountDialog", from.Opener.Model, price, grade.IsRestrictionFight, grade.RestrictionCount);

    /// <param name="argv">Answer, camera, the home's model, the price of one fight, whether fights are limited, how many are left.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ModelHome = argv.SafeGetElementAt(2) as ModelHome;
        (StaminaConsumption, IsRestrictionFight, RestrictionCount) =
            (argv.SafeGetElementAt(3) as int? ?? 0, argv.SafeGetElementAt(4) is true, argv.SafeGetElementAt(5) as int? ?? 0);
        CloseId = DialogButtonId.Button2;
        UpdateFightCount(MIN_FIGHT_COUNT);
        Open();
    }

    /// <summary>Shows another number. All changes go through here.</summary>
    public void UpdateFightCount(int count)
    {
        var stamina = StaminaHelper.GetStamina();
        var most = MostFights(stamina, StaminaConsumption, MAX_FIGHT_COUNT, IsRestrictionFight ? RestrictionCount : null);
        FightCount = Math.Clamp(count, MIN_FIGHT_COUNT, most);
        _quickFightCount?.Text = $"{FightCount}";
        _beforeStamina?.Text = $"{stamina}";
        _afterStamina?.Text = $"{stamina - StaminaConsumption * FightCount}";
        _pullButton?.Interactable = FightCount > MIN_FIGHT_COUNT;
        _minButton?.Interactable = FightCount > MIN_FIGHT_COUNT;
        _addButton?.Interactable = FightCount < most;
        _maxButton?.Interactable = FightCount < most;
        GameHelper.SetActive(_lockImage, stamina < StaminaConsumption * FightCount);
        for (var i = 0; i < _cards.Length; i++)
        {
            GameHelper.SetActive(_cards[i], i < FightCount);
            Hold(_cards[i].Transform, i - (FightCount - 1) / 2f);
        }
    }

    /// <summary>Places a card in a fan, as if held in a hand.</summary>
    /// <param name="card">The card.</param>
    /// <param name="place">0 is the middle.</param>
    private static void Hold(Transform card, float place) =>
        (card.AnchoredPosition, card.LocalAngles) = (new(place * 34, 26 - place * place, 0), new(0, 0, -3 * place));

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.CountAdd: Change(FightCount + 1); break;
            case ButtonId.CountPull: Change(FightCount - 1); break;
            case ButtonId.CountMax: Change(MAX_FIGHT_COUNT); break;
            case ButtonId.CountMin: Change(MIN_FIGHT_COUNT); break;
            case ButtonId.FightStart: Begin(s); break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Answer(s, DialogButtonId.Button2);
                break;
        }

        return StateStackResult.Yield;
    }

    private void Change(int count)
    {
        SoundManager.PlayCommon("select");
        UpdateFightCount(count);
    }

    private void Begin(StateStack s)
    {
        var stamina = StaminaHelper.GetStamina();
        if (stamina >= StaminaConsumption * FightCount)
        {
            SoundManager.PlayCommon("decide_small");
            Result?.ResultDialogSelectId = FightCount;
            Answer(s, DialogButtonId.Button1);
        }
        else if (stamina < (gv.Instance?.My?.MaxStamina ?? 0))
        {
            SoundManager.PlayCommon("decide_small");
            s.Push(CoRecoverStamina(s));
        }

        MenuStateDelegates.PushStateSeasonChange(s);
    }

    private void Answer(StateStack s, DialogButtonId button)
    {
        Result?.ResultDialogButtonId = button;
        Close(s);
    }

    private IEnumerator CoRecoverStamina(StateStack s)
    {
        MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShowStaminaShortageLabel: false);
        yield return null;
        UpdateFightCount(FightCount);
    }
}
