using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>Lets characters talk, alone or in groups: on the home field and in the room.</summary>
public sealed partial class TalkManager : Component
{
    /// <summary>The shortest and the longest wait between two talks, in seconds.</summary>
    [Scene] public Vector2 IntervalSec = new(6, 10);

    public Camera? MainCamera { get; set; }
    public Camera? UICamera { get; set; }
    public bool IsPrepared => NotBuilt.Answer(true);
    public bool IsTalking => NotBuilt.Answer(false);
    /// <summary>The camera looks at a group.</summary>
    public bool IsTargeting => NotBuilt.Answer(false);
    public bool IsTargetTalking => IsTalking && IsTargeting;
    public bool IsEnableAddGroup => NotBuilt.Answer(false);
    public int GroupInfoListCount => NotBuilt.Answer(0);

    /// <param name="scene">None for the room.</param>
    public void PushStateLoadDataTable(StateStack s, HomeTopScene scene) => NotBuilt.Answer();
    /// <summary>All that stand below.</summary>
    public void SetSpeakers(Transform parent) => NotBuilt.Answer();
    /// <summary>Once a frame.</summary>
    public void UpdateTalk() => NotBuilt.Answer();
    /// <summary>False when they have nothing to say, or too many groups wait already.</summary>
    /// <param name="auto">They begin by themselves; else they wait for a tap on their icon.</param>
    public bool AddGroup(List<long> speakerIds, bool auto) => NotBuilt.Answer(false);
    public void RemoveGroup(long speakerId) => NotBuilt.Answer();
    public void RemoveGroup() => NotBuilt.Answer();
    public void StartTalkFromIconClick(int index) => NotBuilt.Answer();
    /// <summary>The next line.</summary>
    public void SkipTalk() => NotBuilt.Answer();
    public void EndTalk() => NotBuilt.Answer();
    public void Clear() => NotBuilt.Answer();
}
