namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventTipsButtonId { None, Close }

/// <summary>What there is to know. Their numbers are bits of what the player has seen.</summary>
public enum TipsStepId { None, Prologue, SpecialDice, FeverTime }

/// <summary>A few words when something is met for the first time.</summary>
public sealed class LayerSeasonEventTips : LayerSeasonEventDialog<LayerSeasonEventTipsButtonId>
{
    /// <summary>In the order of the steps.</summary>
    [Scene] private SceneObject[] _steps = [];

    protected override void Show(object? about)
    {
        for (var i = 0; i < _steps.Length; i++) GameHelper.SetActive(_steps[i], i + 1 == (int)(TipsStepId)about!);
    }

    protected override void Act(StateStack s, LayerSeasonEventTipsButtonId button) => Close(s, "decide_small");
}
