namespace Client.Scenes.Menus;

/// <summary>What the header's and the footer's buttons do.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    public static bool HasClickedMenuHeader(int clickId) => Enum.IsDefined((MenuHeaderButtonId)clickId);
    public static bool HasClickedMenuFooter(int clickId) => Enum.IsDefined((MenuFooterButtonId)clickId);

    public void PushStateClickedMenuHeader(StateStack s, int clickedId) => NotBuilt.Answer();
    public void PushStateClickedMenuFooter(StateStack s, int clickedId) => NotBuilt.Answer();
}
