using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The ways to start a new deck. The chosen button's number is the answer's choice.</summary>
public enum LayerCardMenuDeckCreateDialogButtonId { None, Close, CreateByYourself = 8, DeckCopy, CreateFromCode, CreateFromRecipe, CreateFromBBS }

/// <summary>Asks how to start a new deck.</summary>
public sealed class LayerCardMenuDeckCreateDialog : LayerMenuButtonsDialog<LayerCardMenuDeckCreateDialogButtonId>
{
    /// <summary>The answer's choice is the button's number.</summary>
    public static Answer Open(StateStack s, IOpener from) =>
        WayIn.Dialog<LayerCardMenuDeckCreateDialog>(s, from, new("CardMenu_DeckCreateDialog", "Menus_DeckList"));

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        var id = Clicked.Id;
        if (id == LayerCardMenuDeckCreateDialogButtonId.None) return StateStackResult.Yield;
        SoundManager.PlayCommon(id == LayerCardMenuDeckCreateDialogButtonId.Close ? "cancel" : "select");
        if (id != LayerCardMenuDeckCreateDialogButtonId.Close) Result!.ResultDialogSelectId = (int)id;
        Close(s);
        return StateStackResult.Yield;
    }
}
