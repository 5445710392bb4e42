namespace Client.Scenes.Menus;

/// <summary>What changes its colour under a finger.</summary>
public enum ObjectTypeOnButton { None, Label, Image, LabelAndImage }

/// <summary>A button that recolours its label and picture while it is pressed.</summary>
public sealed class UguiSwitchButton : Button
{
    [Scene] public Label? ButtonLabel { get; set; }
    [Scene] public Image? ButtonImage { get; set; }
    [Scene] public ObjectTypeOnButton ObjectTypeOnButton { get; set; } = ObjectTypeOnButton.Label;
    public bool Pressed { get; set; }

    public void SetLabelColor(Color color) => NotBuilt.Answer();
    public void SetImageColor(Color color) => NotBuilt.Answer();
    public void SetSwitchImage(bool value) => NotBuilt.Answer();
}
