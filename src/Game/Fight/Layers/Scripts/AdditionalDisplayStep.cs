using Client.Scenes.Menus;

namespace Client.Scenes.Fight;

/// <summary>
/// A script over a fight: what is shown when, what it does, and what it waits for. Tutorials have one step; stories choose one for each talk.
/// </summary>
public sealed class AdditionalDisplayStep : Component
{
    /// <summary>What a pointer or a hole follows. Its id is a circle, or a unit's number in the fight.</summary>
    public enum ObjectType
    {
        None = 0, CircleP1 = 1, CircleP2 = 2, Card = 3,
    }

    public enum WaitType
    {
        TapToScreen = 0, TimeAdvance = 1, ProgressNext = 2, ButtonPushed = 3, Programmable = 4,
    }

    [Scene] public List<Step> Steps = [];

    public sealed class Step
    {
        public string StepName = "";
        /// <summary>Between the messages the player can do whatever they like.</summary>
        public bool IsFree;
        public List<SubStep> SubSteps = [];
    }

    /// <summary>Begins when the fight passes the named point for the given time; without a point, when the previous sub-step has ended.</summary>
    public sealed class SubStep
    {
        public string ProgressId = None, CheckProgressId = None, AbilityProgressId = None;
        public int ProgressPassed, CheckProgressPassed, AbilityProgressPassed;
        /// <summary>Nothing below can be touched.</summary>
        public bool BlockRayCast = true;
        /// <summary>While it waits for the player, only what <see cref="SelectRayCastLocate"/> names can be played.</summary>
        public bool SelectRayCast;
        public SelectRayCastLocate SelectRayCastLocate = new();
        public bool PauseFight = true;
        public List<UIIconParameter> UIIcons = [];
        public Emphasis Emphasis = new();
        public TextWindow TextWindow = new();
        public SendCommand Command = new();
        public WaitType WaitType;
        /// <summary>Seconds, a point of the fight, a button or an event.</summary>
        public string WaitArg = "";

        private const string None = "None";

        public bool Follows => IsNone(ProgressId) && IsNone(CheckProgressId) && IsNone(AbilityProgressId);

        private static bool IsNone(string id) => id is None or "";
    }

    public sealed class SelectRayCastLocate
    {
        /// <summary>The only circle, and the only card; 0 allows all.</summary>
        public int Arg1, Arg2;
    }

    /// <summary>The hole in the dimmed screen.</summary>
    public sealed class Emphasis
    {
        public TutorialEmphasis.Type Type;
        public ObjectType Object;
        public int ObjectId = -1;
        /// <summary>Used if there is no object.</summary>
        public Vector2 Position;
        /// <summary>As a fraction of the screen.</summary>
        public Vector2 Scale = Vector2.One;
    }

    public sealed class TextWindow
    {
        public LayerAdditionalDisplay.WindowType Type;
        /// <summary>Text ids. For a fighter who speaks, the second is an expression; for the picture window, the first is a picture's number.</summary>
        public string TextId1 = "", TextId2 = "";
        /// <summary>Pixels above its usual place, for questions that show both whole fields and no menu button.</summary>
        public float Raised;
    }

    public sealed class SendCommand
    {
        public LayerAdditionalDisplay.ComanyType Type;
        public int Arg1, Arg2, Arg3;
    }

    /// <summary>A pointer. It is attached to <see cref="Parent"/>, or leads from one place to another.</summary>
    public sealed class UIIconParameter
    {
        public AdditionalIcon.Type Type;
        public ObjectType Parent, FromObject, ToObject;
        public int ParentId = -1, FromObjectId = -1, ToObjectId = -1;
        /// <summary>Used if there is no object.</summary>
        public Vector2 From, To;

        public bool AttachToParent => Parent != ObjectType.None;
        /// <summary>The icon is at its start and has no direction.</summary>
        public bool FromOnly => Type is AdditionalIcon.Type.CardFrame or AdditionalIcon.Type.MoveDest;
    }
}
