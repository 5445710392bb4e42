using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A screen that opens over the board.</summary>
public abstract class LayerSeasonEventDialog<TButton> : LayerMenuButtonsDialog<TButton> where TButton : struct, Enum
{
    protected ModelSeasonEvent Model { get; private set; } = null!;

    /// <param name="argv">Answer, camera, the event's model, and what the screen is about.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Model = (ModelSeasonEvent)argv![2]!;
        CloseId = DialogButtonId.Button10;
        Open();
        Show(argv.SafeGetElementAt(3));
    }

    /// <param name="about">The last argument.</param>
    protected abstract void Show(object? about);
    protected abstract void Act(StateStack s, TButton button);

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (!Clicked.Id.Equals(default(TButton))) Act(s, Clicked.Id);
        return StateStackResult.Yield;
    }

    protected void Close(StateStack s, string sound, DialogButtonId answer = DialogButtonId.None)
    {
        SoundManager.PlayCommon(sound);
        Result?.ResultDialogButtonId = answer;
        Close(s);
    }

    /// <summary>Whether a request succeeded. False: it was refused, and the player has been informed if necessary.</summary>
    protected bool IsAnswered(StateStack s)
    {
        var error = (ErrorCode)s.Error;
        if (error == ErrorCode.Already_Finished_Season_Event) EventDoor.PushStateLeave(s, Model);
        return error == ErrorCode.None;
    }

    protected void PushStateMissingGems(StateStack s) => MenuStateDelegates.PushStateMissingGemSequence(s, this);
    protected void PushStateGemShop(StateStack s) => MenuStateDelegates.PushStateShowGemDialog(s, this, null);
}
