namespace Client.Scenes.Menus;

/// <summary>A row of chances.</summary>
public sealed partial class UIPackDischargeRateContent : Component
{
    [Scene] public Transform? Body;

    /// <summary>True when there is a chance at all.</summary>
    public bool SetInfo(string content, List<float> rates, bool isPickUp) => NotBuilt.Answer(false);
    public void SetClanIcon(Sprite? icon) => NotBuilt.Answer();
}
