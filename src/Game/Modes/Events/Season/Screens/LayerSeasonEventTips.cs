namespace Client.Scenes.Menus.SeasonEvent;

public enum LayerSeasonEventTipsButtonId { None, Close }

/// <summary>The subject of a tip.</summary>
public enum TipsStepId { None, Prologue, SpecialDice, FeverTime }

/// <summary>What the player has learnt on this device, for all boards together. Kept as a number: the lowest bit is always set.</summary>
[Flags]
public enum TipsStepFlag { None = 1, Prologue = 2, FirstNormalDice = 4, SpecialDice = 8, FeverTime = 16 }

/// <summary>A picture and a few words when something is met for the first time.</summary>
public sealed class LayerSeasonEventTips : LayerSeasonEventDialog<LayerSeasonEventTipsButtonId>
{
    [Scene] private RawImage? _tipsBaseImage;
    [Scene] private SceneObject? _prologue, _specialDice, _feverTime;

    public static Answer Open(StateStack s, IOpener from, TipsStepId step) =>
        WayIn.Dialog<LayerSeasonEventTips>(s, from, "SeasonEvent_Tips", from.Opener.Model, step);

    /// <param name="about">Which tip.</param>
    protected override void Show(object? about)
    {
        Fsm.Push(StateLoadTipsImage_((int)(TipsStepId)about!));
        GameHelper.SetActive(_prologue, about is TipsStepId.Prologue);
        GameHelper.SetActive(_specialDice, about is TipsStepId.SpecialDice);
        GameHelper.SetActive(_feverTime, about is TipsStepId.FeverTime);
    }

    /// <summary>Loads the tip's picture. Without it there is only the text.</summary>
    private IEnumerator StateLoadTipsImage_(int tipsId)
    {
        var bundle = GameData.SeasonEventIdToTipsAssetBundleName(Model.EventId, tipsId);
        MenuStateDelegates.PushStateBundleLoader<Texture>(
            Fsm, [bundle], _ => GameData.SeasonEventIdToTipsAssetName(Model.EventId, tipsId), Model.TextureMap.ContainsKey,
            (name, picture) => Model.TextureMap.Add(name, picture));
        yield return null;
        _tipsBaseImage?.Texture = Model.TextureMap[bundle];
    }

    protected override void Act(StateStack s, LayerSeasonEventTipsButtonId button) => Close(s, "decide_small");
}
