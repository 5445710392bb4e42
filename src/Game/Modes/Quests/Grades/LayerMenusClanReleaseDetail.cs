using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>The Fold that the next grade opens, and the fighter who waits there.</summary>
public sealed class LayerMenusClanReleaseDetail : LayerMenuDialogBase
{
    public const string Description = "HOME_QUEST_DIALOG_REWARD_CLAN_RELEASE_DETAIL";

    [Scene] private Image? _skinImage;
    [Scene] private Transform? _skinLocator;
    [Scene] private Label? _descriptionLabel;

    public SceneObject? SkinObject { get; private set; }

    public static Answer Open(StateStack s, IOpener from, long clanId) =>
        WayIn.Dialog<LayerMenusClanReleaseDetail>(s, from, new("Menus_ClanReleaseDetail", "Menus_ClanReleaseEF"), clanId, from.Opener.Model?.SpritePool);

    /// <param name="argv">Answer, camera, the Fold, icons.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var clan = (long)argv![2]!;
        var skin = GameData.ClanIdToDefaultCharacterFightSkinId(clan);
        BackKeyId = CloseId = DialogButtonId.Button1;
        if (_skinImage != null) _skinImage.Sprite = (argv.SafeGetElementAt(3) as SpritePool)?.GetSprite(GameData.FightSkinIdToSkinAssetName(skin));
        if (_descriptionLabel != null) _descriptionLabel.Text = GameData.GetLocalizedTextWithFormat(Description, GameData.ClanIdToClanName(clan));
        Fsm.Init(StateIdle_);
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(CoStateLoadSkins(skin));
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        World.Destroy(SkinObject);
        SkinObject = null;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResourceHelper.ReleaseUGuiImage(_skinImage);
    }

    /// <summary>Loads the fighter's picture for a win. Without it the place stays empty.</summary>
    private IEnumerator CoStateLoadSkins(long skin)
    {
        var name = $"win{skin:D9}";
        yield return AssetBundleManager.CoTakeAll(GameData.SkinIdToSkinWinLoseAssetBundleName(name), assets =>
        {
            var template = assets.OfType<SceneObject>().FirstOrDefault();
            if (template == null) return;
            SkinObject = World.Copy(template);
            GameHelper.SetParentAndResetSRT(SkinObject.Transform, _skinLocator);
            GameHelper.SetActive(SkinObject, true);
        });
    }
}
