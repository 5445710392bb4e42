using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.SeasonEvent.LayerSeasonEventTopButtonId;

namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventTopButtonId { None, RollDice, RollSpDice, Exchange, Story, Progress, BossEvent, Info, NormalFightIcon, Back }

/// <summary>
/// What is shown over the board: counts, the die, and the ways to everything that belongs to it. This file has what it does while nothing moves.
/// Files: SetUp, Dice, Movement, Cards, Fever, Fights, Stories. Most states are routines: whatever they push runs before they continue.
/// </summary>
public sealed partial class LayerSeasonEventTop : LayerMenuButtons<ModelSeasonEvent, LayerSeasonEventTopButtonId>
{
    private const float Fade = 0.15f;

    /// <summary>A hand points at the die until it's rolled for the first time. Until then no other button works.</summary>
    [Scene] private SeasonEventTutorialInstruction? _firstRoll;

    /// <summary>What the board was entered with.</summary>
    public SeasonEventParcel? Handle { get; private set; }
    public bool IsTutorial { get; private set; }
    /// <summary>Nothing moves, and no button is pressed.</summary>
    public bool IsIdle => Interactable && Clicked.Id == ButtonId.None && Fsm.CurrentProcess == StateIdle_;

    private StateStackResult StateIdle_(StateStack s)
    {
        UpdateDiceCount_();
        if (IsTutorial && Clicked.Id != ButtonId.RollDice) return StateStackResult.Yield;
        if (Clicked.Id == ButtonId.None)
        {
            if (!MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s)) PushStateClickedBars(s);
            return StateStackResult.Yield;
        }

        Act(s, Clicked.Id);
        return StateStackResult.Yield;
    }

    private void Act(StateStack s, LayerSeasonEventTopButtonId button)
    {
        SoundManager.PlayCommon(button switch { ButtonId.Back => "cancel", ButtonId.Exchange => "decide_small", _ => "select" });
        switch (button)
        {
            case ButtonId.RollDice: PushStateRoleDiceWithAskSkipFight(s, DiceType.Normal); break;
            case ButtonId.RollSpDice: PushStateRoleDiceWithAskSkipFight(s, DiceType.Special); break;
            case ButtonId.Exchange: s.Push(StateExchange_(s)); break;
            case ButtonId.Story: s.Push(StateAddStory_(s)); break;
            case ButtonId.Progress: LayerSeasonEventProgress.Open(s, this); break;
            case ButtonId.BossEvent: s.Push(StateBossEvent_(s)); break;
            case ButtonId.Info: LayerSeasonEventInformationWebViewDialog.Open(s, this, Model!.EventId); break;
            case ButtonId.NormalFightIcon: s.Push(StateDeckSelect_(s)); break;
            case ButtonId.Back: PushStateGoBack(s, Model!.MTransitionData); break;
        }
    }

    private IEnumerator StateExchange_(StateStack s)
    {
        Model!.MenuTransitionData = null;
        PushStateExchange(s, EventHelper.GetEventCategoryId(MenuDefines.GetMenuSceneNames(Model.CurrentMenuScene), Model.EventId));
        yield return null;
        Model.EventToken = EventHelper.CreateItemCount(Model.TokenId);
        UpdateTokenCount_();
        // The stall has its own tune.
        PlayBgm_();
    }

    /// <summary>Explains what the board is about, and where the die is: each only once on this device.</summary>
    private IEnumerator StatePrologueTipsView_(StateStack s)
    {
        yield return StateTipsView_(s, TipsStepId.Prologue, TipsStepFlag.Prologue);
        IsTutorial = !Model!.GetTipsStepFlag.HasFlag(TipsStepFlag.FirstNormalDice);
        if (IsTutorial) _firstRoll?.Set();
    }

    /// <summary>Shows a tip, unless the player has read it.</summary>
    private IEnumerator StateTipsView_(StateStack s, TipsStepId step, TipsStepFlag flag)
    {
        if (Model!.GetTipsStepFlag.HasFlag(flag)) yield break;
        LayerSeasonEventTips.Open(s, this, step);
        yield return null;
        Remember(flag);
    }

    private void Remember(TipsStepFlag flag) => GameData.SetSeasonEventTipsStepFlag((int)(Model!.GetTipsStepFlag | flag));

    private static void PlaySound_(string cue) => SoundManager.Play(SeasonEventDefines.CueSheetName, cue);
}
