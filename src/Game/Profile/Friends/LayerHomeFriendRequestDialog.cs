using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Asks about one or more people; the frame grows with them.</summary>
public sealed class LayerHomeFriendRequestDialog : LayerMenuDialogBase
{
    [Scene] public CircularViewerMenu? ScrollView;
    [Scene] public float MinFrameHeight = 460, MaxFrameHeight = 950, EntityHeight = 143;

    public List<FriendRecord> List { get; private set; } = [];

    public static Answer Open<T>(StateStack s, IOpener from, DialogTexts texts, List<T> people, FriendSortType sort) where T : class =>
        WayIn.Dialog<LayerHomeFriendRequestDialog>(
            s, from, "Home_FriendRequestDialog", texts.Title, texts.Body, people, true, texts.BackKey, texts.Buttons, from.Opener.Model!.SpritePool, sort);

    /// <param name="argv">Answer, camera, title, text, people, unused, the back key's answer, buttons, sprites, the date to show.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var given = argv!;
        TitleLabel?.Text = (string)given[2]!;
        BodyLabel?.Text = ((string)given[3]!).Replace("\\n", "\n");
        BackKeyId = (DialogButtonId)given[6]!;
        List = Records(given[4]!, (FriendSortType)given[9]!, given[8] as SpritePool);
        SetButton((string[])given[7]!);
        FrameTransform?.Resize(FrameTransform.Size.X, HeightFor(List.Count));
        Fsm.Init(StateIdle_);
        if (List.Count == 0)
        {
            Close(Fsm);
            return;
        }

        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public float HeightFor(int people) => people <= 1 ? MinFrameHeight : MathF.Min(MinFrameHeight + EntityHeight * (people - 1), MaxFrameHeight);

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        ScrollView?.Tick();
    }

    public override void Reset()
    {
        base.Reset();
        ScrollView?.ClearRecords();
        List = [];
    }

    protected override StateStackResult StateInit_(StateStack s)
    {
        ScrollView?.SetRecords(List);
        return base.StateInit_(s);
    }

    private static List<FriendRecord> Records(object people, FriendSortType sort, SpritePool? sprites)
    {
        FriendRecord[] records = people switch
        {
            List<GetFriendListResponse.FriendListParam> friends => Each(friends, FriendEntityType.AlreadyFriends),
            List<gv.FriendData> waiting => Each(waiting, FriendEntityType.Simple),
            List<SearchUserResponse.FriendListParam> found => Each(found, FriendEntityType.Simple),
            _ => [],
        };
        return [.. records.OrderBy(record => record.Who.FriendId)];

        FriendRecord[] Each<T>(List<T> list, FriendEntityType form) where T : class =>
            [.. list.Select((who, i) => new FriendRecord<T>(i, who, form, sort, sprites))];
    }
}
