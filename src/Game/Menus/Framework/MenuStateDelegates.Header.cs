using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The header over dialogs that are as large as a screen. For all other screens see LayerMenuBase.Bars.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>For idle states: handles what was tapped on the header since the last tick.</summary>
    public static void PushStateClickedHeader(StateStack s, IOpener from)
    {
        var clicked = from.Opener.Header?.GetClickedId();
        from.Opener.Header?.ResetClickedId();
        switch (clicked)
        {
            case MenuHeaderButtonId.GemShop: PushStateShowGemDialog(s, from); break;
            case MenuHeaderButtonId.StaminaRecovery: PushStateRecoveryStaminaSequence(s, from, isShowStaminaShortageLabel: false); break;
            case MenuHeaderButtonId.FightersQuest: s.Push(CoLeading(s, from, () => PushStateShowQuest(s, from))); break;
            case MenuHeaderButtonId.Info: s.Push(CoLeading(s, from, () => LayerHomeInformation.Open(s, from, new InformationParcel(0)))); return;
            default: return;
        }

        SoundManager.PlayCommon("decide_small");
    }

    /// <summary>Opens a screen that can lead to others. If the player goes there, the dialog doesn't wait for them.</summary>
    private static IEnumerator CoLeading(StateStack s, IOpener from, Action open)
    {
        open();
        yield return null;
        if (from.Opener.Model!.TakeWay() is { } way) PushStateGo(s, from, way);
        else PushStateFadeIn(s, GoFade);
        yield return null;
    }
}
