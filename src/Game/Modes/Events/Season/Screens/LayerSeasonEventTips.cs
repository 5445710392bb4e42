namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventTipsButtonId { None, Close }

/// <summary>What there is to know. Their numbers are bits of what the player has seen.</summary>
public enum TipsStepId { None, Prologue, FirstNormalDice, SpecialDice, FeverTime }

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
