using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>Header and footer, made from templates that all scenes share.</summary>
public partial class SceneMenuBase
{
    private const string BarsBundle = "prefabs/menus";

    private void StandBars()
    {
        if (UseMenuHeader) StandHeader(Stand<UIMenuHeader>("MenuHeader"));
        if (UseMenuFooter) StandFooter(Stand<UIMenuFooter>("MenuFooter"));
    }

    private void StandHeader(UIMenuHeader? header)
    {
        Model!.MenuHeader = header;
        if (header == null) return;
        header.Show(false);
        header.Initialize();
        header.SetOverlapIcons();
    }

    private void StandFooter(UIMenuFooter? footer)
    {
        Model!.MenuFooter = footer;
        if (footer == null) return;
        footer.Show(Model.CurrentMenuScene == MenuScenes.Home);
        footer.SetSelectedButton(Model.CurrentMenuScene);
        footer.SetOverlapIcons();
    }

    private T? Stand<T>(string name) where T : Component
    {
        var bar = Model!.InstantiatePrefab<T>(Model.Bundles[BarsBundle]?.LoadOneAsset<SceneObject>(name));
        if (bar == null) return null;
        GameHelper.SetParentAndResetSRT(bar.Transform, UIParent);
        bar.Transform.AnchoredPosition = Vector3.Zero;
        return bar;
    }

    /// <summary>Lifts the bars over the topmost screen, even one that was opened over a dialog, but below its own dialogs.</summary>
    private void LiftBars()
    {
        var bars = UIParent?.Object.Get<Canvas>();
        if (bars == null) return;
        Model?.MenuHeader?.IsCovered = Chain.Any(layer => layer is LayerMenuDialogBase && layer.Object.Active);
        var canvases = Chain.Where(layer => layer is not SceneFrameBase).Select(layer => layer.Object.Get<Canvas>());
        bars.Lift = canvases.LastOrDefault(canvas => canvas?.Order < bars.Order)?.Lift ?? 0;
    }

    /// <summary>A tap on a bar or a held key belongs to the screen that was open at the time: on another one it would come as a surprise.</summary>
    private void ForgetInput()
    {
        var isSamePlace = IsSamePlace(_top, TickLayer);
        _top = TickLayer;
        TouchDispatcher.ForgetBackButton();
        if (isSamePlace) return;
        Model?.MenuHeader?.ResetClickedId();
        Model?.MenuFooter?.ResetClickedId();
    }

    /// <summary>Whether two screens are one place to the player: a tap made while one follows the other means the same on both.</summary>
    protected virtual bool IsSamePlace(SceneLayerBase? before, SceneLayerBase? after) => false;
}
