using Client.Scripts;
using Plinth.AssetBundles;

namespace Client.Scenes.DebugMenu;

/// <summary>The faces of all fighters, expression by expression.</summary>
public sealed class LayerCharaFace : LayerViewer
{
    /// <summary>The expressions by number; the first is none.</summary>
    private static readonly string[] Pattern =
    [
        "null", "通常 (Normal)", "怒り", "緊張", "困り", "呆れ", "悲しみ", "喜び小 (PleasureSmall)",
        "喜び大 (Pleasure)", "驚き (Surprise)", "焦り (Impatience)", "好機 (Attack)", "やられ (Damage)",
    ];

    [Scene] private Transform? _effectScreen;
    [Scene] private Dropdown? _effectListDropdown;
    [Scene] private Label? _effectTimeLabel;

    public int FaceID { get; private set; } = 1;
    public FacialSkin? Face { get; private set; }

    protected override StateStackResult SqStateInit_(StateStack s)
    {
        var names = (GameData.CharacterSkinTable?.Records ?? []).Select(skin => GameData.FightSkinIdToCharacterAlphabetName(skin.Id));
        Fill(_effectListDropdown!, names.Select(name => GameData.GetLocalizedText(name)));
        s.Swap(CoStateInit(0));
        return StateStackResult.Continue;
    }

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ViewerButtonId.Exit: PullLayer(); break;
            case ViewerButtonId.Prev: SetExpression(FaceID - 1); break;
            case ViewerButtonId.Next: SetExpression(FaceID + 1); break;
            case ViewerButtonId.Load: s.Push(CoStateInit(_effectListDropdown!.Value)); break;
        }

        return StateStackResult.Yield;
    }

    protected override void LetGo()
    {
        if (Face != null) World.Destroy(Face.Object);
        Face = null;
        base.LetGo();
    }

    /// <summary>Changing the fighter resets the expression to the calm one.</summary>
    private IEnumerator CoStateInit(int num)
    {
        LetGo();
        if (GameData.CharacterSkinTable?.Records.ElementAtOrDefault(num) is { } skin)
            yield return CoLoad([AssetBundleManager.LoadAssetAsync<SceneObject>(skin.AssetBundleName, skin.FaceAssetName)], Show);
        SetExpression(1);
    }

    private void Show(EngineObject template)
    {
        var face = World.Copy((SceneObject)template, _effectScreen);
        face.Active = true;
        Face = face.Get<FacialSkin>();
    }

    private void SetExpression(int id)
    {
        FaceID = Math.Clamp(id, 1, Pattern.Length - 1);
        _effectTimeLabel!.Text = GameData.GetFixedText(Pattern[FaceID]);
        Face?.SetExpression(FaceID);
    }
}
