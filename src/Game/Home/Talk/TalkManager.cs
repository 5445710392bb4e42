using Plinth.Media.Middleware;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>
/// Lets characters talk, alone or in groups: on the home field and in the room. A speaker who is marked as starter begins at the next
/// <see cref="UpdateTalk"/>. One file per subject: Lines, Groups, Camera.
/// </summary>
public sealed partial class TalkManager : Component
{
    /// <summary>The shortest and the longest wait between two talks, in seconds.</summary>
    [Scene] public Vector2 IntervalSec = new(6, 10);
    [Scene] public Balloon? Balloon2D, Balloon3D;

    private readonly Dictionary<long, Speaker> _speakers = [];
    private TalkAssembler? _assembler;
    /// <summary>The tab that the talk belongs to; None is the room.</summary>
    private HomeTopScene _scene;

    public TalkConditions TalkConditions { get; } = new();
    public bool IsPrepared => _assembler!.IsPrepared;
    public Balloon? Balloon => _scene == HomeTopScene.None ? Balloon3D : Balloon2D;
    public bool ClickedBalloonButton => Balloon?.ClickedButton == true;
    public string FriendName { get => TalkConditions.FriendName; set => TalkConditions.FriendName = value; }
    public bool StatusGreeting { get => TalkConditions.StatusGreeting; set => TalkConditions.StatusGreeting = value; }
    public bool StatusFriendFight { get => TalkConditions.StatusFriendFight; set => TalkConditions.StatusFriendFight = value; }
    public bool StatusShopFight { get => TalkConditions.StatusShopFight; set => TalkConditions.StatusShopFight = value; }
    public bool StatusChampionShip { get => TalkConditions.StatusChampionShip; set => TalkConditions.StatusChampionShip = value; }
    public bool StatusEvent { get => TalkConditions.StatusEvent; set => TalkConditions.StatusEvent = value; }

    /// <param name="scene">None for the room.</param>
    public void PushStateLoadDataTable(StateStack s, HomeTopScene scene)
    {
        _scene = scene;
        TalkAssembler assembler = scene == HomeTopScene.None ? new FieldTalkAssembler() : new Puppet2DTalkAssembler();
        assembler.Initialize(TalkConditions);
        Use(assembler);
        // A tab doesn't wait for lines that are already loaded.
        var load = assembler.CoStateLoadAssets_(s, scene);
        if (load.MoveNext()) s.Push(Rest(load));
    }

    private static IEnumerator Rest(IEnumerator begun)
    {
        do yield return begun.Current;
        while (begun.MoveNext());
    }

    /// <summary>Sets the source of everything that is said from now on.</summary>
    public void Use(TalkAssembler assembler) => _assembler = assembler;

    /// <summary>Called once a frame.</summary>
    public void UpdateTalk()
    {
        TickGroups();
        _camera.Update();
        if (IsTalking)
        {
            _timer.Update();
            return;
        }

        if (_assembler == null) return;
        foreach (var speaker in _speakers.Values)
        {
            if (!speaker.IsStarter) continue;
            Finish();
            Begin(_assembler, speaker);
            break;
        }
    }

    /// <summary>Adds all speakers below this object.</summary>
    public void SetSpeakers(Transform parent)
    {
        Clear();
        foreach (var speaker in parent.Object.All<Speaker>(Reach.Below)) AddSpeaker(speaker);
    }

    /// <summary>Adds a speaker, unless it is already known.</summary>
    public void AddSpeaker(Speaker? speaker)
    {
        if (speaker == null || !_speakers.TryAdd(speaker.Id, speaker) || speaker.CueSheet == "") return;
        CueManager.Register(speaker.CueSheet, speaker.CueSheet + ".acb", speaker.IsStreamingSound ? speaker.CueSheet + ".awb" : null);
    }

    /// <summary>Removes a speaker. Its sounds stay loaded.</summary>
    public void RemoveSpeaker(long id) => _speakers.Remove(id);

    public void Clear()
    {
        EndTalk();
        ClearGroups();
        foreach (var speaker in _speakers.Values.Where(s => s.CueSheet != "")) CueManager.Unregister(speaker.CueSheet);
        _speakers.Clear();
    }

    protected override void OnDestroyed()
    {
        _speakers.Clear();
        _groups.Clear();
        _lines.Clear();
    }
}
