using Nexa;

namespace Client.Scenes.Menus.SeasonEvent;

public enum DiceType { Normal, Special }

/// <summary>A roll, from the question to the number. When the die falls, the server has already made the move.</summary>
public sealed partial class LayerSeasonEventTop
{
    private const float Shakes = 60, ShakeAngle = 14;

    [Scene] private Label? _diceLabel, _dieTimeLabel;
    [Scene] private Transform? _die;

    /// <summary>The last press of the die has ended in a roll.</summary>
    public bool HasRolled { get; private set; }

    /// <summary>Rolls the die. Players lose a waiting fight when they walk on, so they are asked first.</summary>
    public void PushStateRoleDiceWithAskSkipFight(StateStack s, DiceType diceType)
    {
        HasRolled = false;
        s.Push(StateRoleDiceWithAskSkipFight_(s, diceType));
    }

    private IEnumerator StateRoleDiceWithAskSkipFight_(StateStack s, DiceType diceType)
    {
        if (Model!.SelectedFightId != 0)
        {
            var answer = MenuStateDelegates.PushStateShowDialog(s, this, "SEASONEVENT_ROLE_DICE_WITHOUT_FIGHT_DIALOG");
            yield return null;
            if (answer.Button != DialogButtonId.Button2) yield break;
        }

        if (diceType == DiceType.Special) yield return StateRoleSpDice_(s);
        else if (Model.NormalDiceCount < 1) yield return StateNotEnoughDiceDialog_(s);
        else yield return StateRoleDice_(s, 0);
    }

    private IEnumerator StateRoleSpDice_(StateStack s)
    {
        yield return StateTipsView_(s, TipsStepId.SpecialDice, TipsStepFlag.SpecialDice);
        LayerSeasonEventSpDice.Open(s, this);
        yield return null;
        var die = Model!.SelectedSpecialDiceId;
        Model.ResetSpecialDice();
        if (die != 0) yield return StateRoleDice_(s, die);
    }

    private IEnumerator StateNotEnoughDiceDialog_(StateStack s)
    {
        EndTutorial();
        var answer = LayerSeasonEventNotEnoughDiceDialog.Open(s, this);
        yield return null;
        if (answer.Button == DialogButtonId.Button2) yield return StateExchange_(s);
    }

    /// <param name="s">The board's stack.</param>
    /// <param name="specialDiceId">0: the usual die.</param>
    private IEnumerator StateRoleDice_(StateStack s, long specialDiceId)
    {
        EndTutorial();
        Interactable = false;
        // The die shakes in the hand while the server is asked.
        PlaySound_("shake");
        var shaking = Tween.Run(this, 0, Shakes, 4, Ease.Linear, time => _die?.LocalAngles = new(0, 0, ShakeAngle * MathF.Sin(time * 5)));
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestRoleDiceSeasonEventApi(level, Model!.EventId, specialDiceId));
        var error = (ErrorCode)s.Error;
        shaking.Stop();
        _die?.LocalAngles = default;
        if (error == ErrorCode.Already_Finished_Season_Event) EventDoor.PushStateLeave(s, Model!);
        else if (error == 0 && GameData.Answer<RoleDiceSeasonEventResponse>() is { } roll)
        {
            UpdateRoleDice_(roll);
            yield return StateDiceAnimator_(roll.DiceCount, specialDiceId != 0);
            yield return StateBoardProgress_(s, roll);
        }

        Interactable = true;
    }

    /// <summary>Applies what the roll changes before the die is seen.</summary>
    private void UpdateRoleDice_(RoleDiceSeasonEventResponse roll)
    {
        HasRolled = true;
        (Model!.SelectedFightId, Model.LastRecoveredTime) = (0, roll.LastDiceRecoveredTime);
        Model.UpdateFreeSpecialDiceIdList(roll.SpecialDiceInfoList);
        ActiveFightIcon();
        UpdateDiceCount_();
    }

    private IEnumerator StateDiceAnimator_(int resultDice, bool isSpecial)
    {
        var dice = Stage.DiceAnimator;
        PlaySound_(SeasonEventDefines.CueDiceName);
        dice.SetSpecialDice(isSpecial);
        dice.Play(resultDice, Stage.Tremble);
        while (dice.IsPlayingMoveAnimation) yield return null;
        dice.PlayStopPlaying();
    }

    private void EndTutorial()
    {
        if (!IsTutorial) return;
        IsTutorial = false;
        _firstRoll?.Reset();
        Remember(TipsStepFlag.FirstNormalDice);
    }

    private void UpdateDiceCount_()
    {
        _diceLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_DICE", Model!.NormalDiceCount);
        _dieTimeLabel?.Text = Model!.NextDie is { } wait ? GameData.GetLocalizedText("SEASON_EVENT_NEXT_DIE", TimeTexts.Wait(wait)) : "";
    }
}
