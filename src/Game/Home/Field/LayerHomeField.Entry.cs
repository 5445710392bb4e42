using Nexa;
using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>
/// The beginning of a visit. The player waits only for the room, the figure, the events' pictures and SyncHome, which may lead elsewhere;
/// everything else is read in the background (<see cref="HomeReader"/>).
/// </summary>
public sealed partial class LayerHomeField
{
    private const string Rooms = "home/field";

    /// <summary>The hours at which each room is shown; during the rest of the day it is night.</summary>
    private static readonly (TimeSpan After, TimeSpan Until, string Room)[] Hours =
    [
        (new(5, 0, 0), new(16, 59, 59), "Noon"),
        (new(17, 0, 0), new(18, 59, 59), "Evening"),
    ];

    private static readonly PerWorld<bool> HasEntered = new(() => false);

    [Scene] private Transform? _field3DRoot;
    private bool _roomIsDone;

    public SceneObject? Field3D { get; private set; }

    public static string RoomAt(DateTime time) => Hours.FirstOrDefault(hour => time.TimeOfDay > hour.After && time.TimeOfDay <= hour.Until).Room ?? "Night";

    private StateStackResult StatePrepare_(StateStack s)
    {
        s.Pull();
        _roomIsDone = Field3D != null;
        if (!_roomIsDone) GetSubSm(0).Push(CoSubStateLoadField3D_(RoomAt(Director.CurrentTime)));
        return StateStackResult.Yield;
    }

    /// <summary>Loads the room. A visit without one is better than none.</summary>
    private IEnumerator CoSubStateLoadField3D_(string name)
    {
        SceneObject? room = null;
        yield return AssetBundleManager.CoTake<SceneObject>(Rooms, name, loaded => room = loaded);
        if (room != null)
        {
            Field3D = World.Copy(room);
            GameHelper.SetParentAndResetSRT(Field3D.Transform, _field3DRoot);
            foreach (var canvas in Field3D.All<Canvas>(Reach.Below, hidden: true)) canvas.Camera = CameraOf(canvas);
            GameHelper.SetActive(Field3D, true);
        }
        else
        {
            Log.Warn($"The home field has no room '{name}'");
        }

        _roomIsDone = true;
    }

    private IEnumerator CoEnter(StateStack s)
    {
        // The result of a fight may still be on its way: the receiver is cleared below, and screens that show the result ask the server at once.
        while (!ApiReceiver.IsDone("ResultFight")) yield return null;
        _characters?.Initialize(Model!.ObjectPool);
        _characters?.PushStatePlacementHomeCharacter(GetSubSm(1), Model!.CurrentTopScene);
        yield return CoSyncHome(s);
        GetRecommendedQuest();
        GameData.TrackUser(false);
        Model!.Reader.Begin();
        yield return LayerHomeTop.CoFetchPictures(Model);
        while (!_roomIsDone || _characters?.CompletedPlacement == false) yield return null;
        Interactable = true;
        Enter(s);
    }

    /// <summary>
    /// The first visit since the start is an entrance: the room unfolds around the figure. On later visits everything is already in place.
    /// </summary>
    private void Enter(StateStack s)
    {
        if (Model!.DoTransitionAnimation && !HasEntered.Value)
        {
            Field3D?.Get<Animator>()?.Trigger("Unfold");
            PushStateFadeIn(s, 0.2f);
        }

        Model.DoTransitionAnimation = false;
        HasEntered.Value = true;
        TransitionTopParcel_(ModelHome.SceneOf(Model.HomeTopParcel?.Contents) ?? MenuScenes.Home);
    }

    /// <summary>Waits for SyncHome, which was requested when the scene change began. If it failed, it is requested again, with its dialogs.</summary>
    private static IEnumerator CoSyncHome(StateStack s)
    {
        var isKnown = false;
        if (ApiReceiver.ApiRequestMap.ContainsKey(GameData.ApiKeyOfSyncHome))
        {
            while (!ApiReceiver.IsDone(GameData.ApiKeyOfSyncHome)) yield return null;
            isKnown = ApiReceiver.GetResultCode(GameData.ApiKeyOfSyncHome) == 0;
            ApiReceiver.ClearAllRequests();
        }

        if (!isKnown) yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestSyncHomeApi(level, true));
        if (GameData.Answer<SyncHomeResponse>() is not { } home) yield break;
        GameData.SetSyncedServerTime(home.ServerTime);
        // A player with a login bonus goes there first.
        PushStateTransitionLoginBonusIfExistLoginBonus(s, home.UserLoginBonusList);
        yield return null;
    }
}
