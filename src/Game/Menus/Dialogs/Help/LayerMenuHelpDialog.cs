using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>The manual. Its opener may name the text to show.</summary>
public sealed class LayerMenuHelpDialog : LayerMenuDialogBase
{
    private const float FollowSeconds = 0.2f;

    [Scene] public SceneObject? HelpItemPrefab;
    [Scene] public Transform? HelpViewRoot;
    [Scene] public Atlas? HelpAtlas;
    [Scene] public ScrollArea? HelpScrollView;

    /// <summary>The chapters, made on first use.</summary>
    public List<UIHelpItem> HelpItemList { get; } = [];
    public long DefaultOpenHelpTextId { get; private set; }

    public static Answer Open(StateStack s, IOpener from, HelpParcel? parcel = null) =>
        WayIn.Dialog<LayerMenuHelpDialog>(s, from, "Menus_HelpDialog", parcel ?? new(0));

    /// <param name="argv">Answer, camera, parcel.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        DefaultOpenHelpTextId = (argv.SafeGetElementAt(2) as HelpParcel)?.DefaultOpenHelpTextId ?? 0;
        CloseId = DialogButtonId.Button1;
        Open(StateHelpDialog_);
        Fsm.Push(StateInit_);
    }

    private StateStackResult StateHelpDialog_(StateStack s)
    {
        if (HelpItemList.Count == 0) CreateUIHelpItems_();
        HelpScrollView!.Position = Vector2.One;
        var topic = HelpItemList.SelectMany(chapter => chapter.SubCategories)
            .FirstOrDefault(topic => topic.DescItems.Any(text => text.TextId == DefaultOpenHelpTextId));
        if (topic != null)
        {
            topic.Show(DefaultOpenHelpTextId);
            ScrollTo(topic.DescItems.First(text => text.TextId == DefaultOpenHelpTextId).Transform);
        }

        s.Pull();
        return StateStackResult.Yield;
    }

    private void CreateUIHelpItems_()
    {
        foreach (var category in GameData.HelpCategoryTable!.Records.OrderBy(category => category.Order))
        {
            var chapter = World.Copy(HelpItemPrefab!);
            chapter.Transform.SetParent(HelpViewRoot, false);
            HelpItemList.Add(chapter.Get<UIHelpItem>()!);
            HelpItemList[^1].CreateHelpItem_(category, HelpAtlas);
        }
    }

    /// <summary>Scrolls the row to the top, or as far up as the end of the list allows.</summary>
    private void ScrollTo(Transform row)
    {
        var (content, view) = (HelpScrollView!.Content!, HelpScrollView.Viewport!);
        var top = content.Box.Top - content.FromWorld(row.ToWorld(new(0, row.Box.Top, 0))).Y;
        content.AnchoredPosition = new(content.AnchoredPosition.X, Math.Clamp(top, 0, MathF.Max(0, content.Size.Y - view.Size.Y)), 0);
    }

    /// <summary>Scrolls up what has unfolded below the list's edge, as far as its own row stays in sight.</summary>
    internal void Follow(SceneObject[] row)
    {
        var (content, view) = (HelpScrollView!.Content!, HelpScrollView.Viewport!);
        float Depth(SceneObject o, float edge) => content.Box.Top - content.FromWorld(o.Transform.ToWorld(new(0, edge, 0))).Y;
        var (top, bottom) = (Depth(row[0], row[0].Transform.Box.Top), row.Max(o => Depth(o, o.Transform.Box.Min.Y)));
        var now = content.AnchoredPosition.Y;
        var wanted = MathF.Min(top, bottom - view.Size.Y);
        if (wanted > now) Tween.Run(this, now, wanted, FollowSeconds, Ease.OutCubic, y => content.AnchoredPosition = content.AnchoredPosition with { Y = y });
    }

    /// <summary>The manual gives its opener no answer.</summary>
    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (ClickedId == DialogButtonId.None) return StateStackResult.Yield;
        base.StateIdle_(s);
        Interactable = false;
        Result?.ResetResult();
        return StateStackResult.Yield;
    }
}
