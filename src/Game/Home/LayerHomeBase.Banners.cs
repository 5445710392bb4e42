namespace Client.Scenes.Menus;

/// <summary>The banners of the tabs.</summary>
public abstract partial class LayerHomeBase
{
    /// <summary>True when nothing is left to do for it.</summary>
    public virtual bool OnSelectedHomeBanner(ModelHomeBanner banner) => NotBuilt.Answer(true);

    public void PushStateSetBannerList(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateSetHomeBannerList(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateSelectedHomeBanner(StateStack s) => NotBuilt.Answer();
}
