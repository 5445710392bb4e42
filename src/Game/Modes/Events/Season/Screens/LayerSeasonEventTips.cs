namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventTipsButtonId { None, Close }

/// <summary>What there is to know.</summary>
public enum TipsStepId { None, Prologue, SpecialDice, FeverTime }

/// <summary>What the player has learnt on this device, for all boards together. Kept as a number: the lowest bit is always set.</summary>
[Flags]
public enum TipsStepFlag { None = 1, Prologue = 2, FirstNormalDice = 4, SpecialDice = 8, FeverTime = 16 }

/// <summary>A few words when something is met for the first time.</summary>
public sealed class LayerSeasonEventTips : LayerSeasonEventDialog<LayerSeasonEventTipsButtonId>
{
    [Scene] private SceneObject? _prologue, _specialDice, _feverTime;

    protected override void Show(object? about)
    {
        GameHelper.SetActive(_prologue, about is TipsStepId.Prologue);
        GameHelper.SetActive(_specialDice, about is TipsStepId.SpecialDice);
        GameHelper.SetActive(_feverTime, about is TipsStepId.FeverTime);
    }

    protected override void Act(StateStack s, LayerSeasonEventTipsButtonId button) => Close(s, "decide_small");
}
