using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>Knows what can be said in one place, chooses from it, and turns the choice into lines.</summary>
public abstract class TalkAssembler
{
    /// <summary>Whether the camera should turn to the speakers.</summary>
    public bool CameraTarget { get; protected set; }
    public Vector3 CameraTargetTo { get; protected set; }
    public bool IsPrepared { get; protected set; }
    public TalkConditions TalkConditions { get; private set; } = new();
    /// <summary>The last talk, which isn't repeated immediately.</summary>
    public long PreviousTalkId { get; protected set; }

    public void Initialize(TalkConditions conditions)
    {
        (IsPrepared, TalkConditions, PreviousTalkId) = (false, conditions, 0);
        conditions.StatusGreeting = true;
    }

    public abstract IEnumerator CoStateLoadAssets_(StateStack s, HomeTopScene tab);
    public abstract List<TalkInfo> Assemble(Speaker starter, List<GroupInfo> groups);

    /// <summary>Chooses a talk; 0: nothing fits.</summary>
    public abstract long Choice(List<long> speakerIds, int choiceType);
}
