namespace Plinth.Process;

public sealed partial class LayerNotice
{
    /// <summary>A place for a button in the window.</summary>
    public sealed class ButtonNode
    {
        [Scene] public Button? Button;
        [Scene] public Label? Label;

        public SceneObject? Body => Button?.Object;

        public string Text
        {
            get => Label?.Text ?? "";
            set { if (Label != null) Label.Text = value; }
        }

        public void AddListener(Action listener) => Button?.Clicked.Add(listener);
        public void RemoveAllListeners() => Button?.Clicked.Clear();

        /// <summary>Does what a press would do.</summary>
        public void Invoke() => Button?.Clicked.Raise();

        internal void Show(Sprite? look, string labelStyle)
        {
            if (look != null && Button?.Face is Image face) face.Sprite = look;
            Label?.Style = labelStyle;
        }

        /// <summary>The button keeps its height in the window.</summary>
        internal void Place((float X, float Width, float Height) place)
        {
            if (Button == null) return;
            Button.Transform.AnchoredPosition = Button.Transform.AnchoredPosition with { X = place.X };
            Button.Transform.SizeDelta = new(place.Width, place.Height);
        }
    }

    /// <summary>A button of one request. A text id wins over the text.</summary>
    public sealed class ButtonSetting(int id = -1, string text = "", string textId = "")
    {
        public string TextId { get; } = textId;
        public string Text { get; } = textId != "" ? GameData.GetLocalizedText(textId) : text;
        public int Id { get; } = id;
        /// <summary>What the button does can't be undone.</summary>
        public bool IsFinal { get; init; }
        /// <summary>The place where the button is shown.</summary>
        public ButtonNode? Node;
    }

    /// <summary>Which button ended a dialog.</summary>
    public sealed class Result
    {
        public Result(ButtonSetting? button)
        {
            Button = button;
            if (button != null) button.Node = null;
        }

        public ButtonSetting? Button { get; }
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
        /// <summary>Called each frame while the dialog waits; 0 or more chooses that button.</summary>
        public Func<int>? SelectFunc;
        /// <summary>The handle is the one on show: it also takes choices that aren't a press.</summary>
        public bool Focused { get; private set; }
        public bool IsModal { get; private set; } = true;
        /// <summary>A button by its index; -1 for none.</summary>
        public int CancelId = -1;
        /// <summary>The id that the back key chooses; -1 for none.</summary>
        public int BackId = -1;
        /// <summary>The id that the close button chooses; -1 = there is no such button.</summary>
        public int CloseId = -1;
        /// <summary>Known as soon as a button is chosen.</summary>
        public Result? CloseReason { get; internal set; }
        /// <summary>The window has closed.</summary>
        public bool Closed { get; private set; }

        public bool IsModeless => !IsModal;
        public int ButtonCount => Buttons?.Length ?? 0;
        public bool HasClose => CloseId >= 0;
        public int CloseReasonId => Closed ? CloseReason?.Id ?? -1 : -1;

        public void SetFocus(bool focus) => Focused = focus;
        public void SetModal() => IsModal = true;
        public void SetModeless() => IsModal = false;

        /// <summary>Chooses a button by its index.</summary>
        public void DoSelect(int index)
        {
            if (Focused && index >= 0 && index < ButtonCount) Buttons![index].Node?.Invoke();
        }

        public void DoCancel() => DoSelect(CancelId);
        public void DoBack() => DoSelect(Array.FindIndex(Buttons ?? [], button => button.Id == BackId));

        internal void Close() => (Closed, Focused) = (true, false);
    }
}
