using Client.DataModel;

namespace Plinth.Process;

public sealed partial class LayerNotice
{
    /// <summary>A place for a button in the window.</summary>
    public sealed class ButtonNode
    {
        [Scene] public Button? Button;
        [Scene] public Label? Label;

        public SceneObject? Body => Button?.Object;
    }

    /// <summary>A button of one request.</summary>
    public sealed class ButtonSetting
    {
        public string TextId = "";
        public string Text = "";
        public int Id = -1;
        public ButtonNode? Node;
    }

    /// <summary>Which button ended a dialog.</summary>
    public sealed class Result
    {
        public ButtonSetting? Button { get; init; }
        public bool Done => Button != null;
        public int Id => Button?.Id ?? -1;
        public string TextId => Button?.TextId ?? "";
        public string Text => Button?.Text ?? "";
    }

    /// <summary>One request. Keep it and ask <see cref="CloseReasonId"/>: -1 while the dialog is open, then the chosen button's id.</summary>
    public sealed class Handle
    {
        public string Caption = "";
        public string Description = "";
        public DialogFormat Format;
        public ButtonSetting[]? Buttons;
        public Action<Result>? OnSelected;
        /// <summary>Asked each frame while the dialog waits; 0 or more chooses that button.</summary>
        public Func<int>? SelectFunc;
        public bool Focused { get; internal set; }
        public bool IsModal { get; private set; } = true;
        /// <summary>Buttons by index; -1 for none.</summary>
        public int CancelId = -1, BackId = -1;
        /// <summary>What the close button answers; -1 = there is none.</summary>
        public int CloseId = -1;
        public Result? CloseReason { get; internal set; }
        public bool Closed { get; internal set; }

        public bool IsModeless => !IsModal;
        public int ButtonCount => Buttons?.Length ?? 0;
        public bool HasClose => CloseId >= 0;
        public int CloseReasonId => Closed ? CloseReason?.Id ?? -1 : -1;

        public void SetModal() => IsModal = true;
        public void SetModeless() => IsModal = false;
        public void DoSelect(int index) => NotBuilt.Answer();
        public void DoCancel() => DoSelect(CancelId);
        public void DoBack() => DoSelect(BackId);
    }
}
