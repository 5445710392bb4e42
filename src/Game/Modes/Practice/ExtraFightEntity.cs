namespace Client.Scenes.Menus;

public class ExtraFightEntity : CircularEntityMenu
{
    [Scene] private Label? _captionLabel, _bodyLabel, _itemCountLabel;
    [Scene] private UIItemThumbnail? _itemThumbnail;
    [Scene] private SceneObject? _newIconObject, _clearIconObject, _nextObject;
    /// <summary>Hidden once the fight has been won.</summary>
    [Scene] private SceneObject? _rewardObject;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ExtraFightRecord fight) return;
        _captionLabel?.Text = fight.Caption;
        _bodyLabel?.Text = fight.Body;
        _itemCountLabel?.Text = $"{fight.ItemDialogRecord.Count:N0}";
        _itemThumbnail?.Setup(fight.ItemDialogRecord.ModelItem, fight.ItemKit, () => fight.Action(fight.ItemDialogRecord.ObjectId));
        GameHelper.SetActive(_newIconObject, fight.AchievementState == ExtraFightAchievementState.New);
        GameHelper.SetActive(_clearIconObject, fight.IsClear);
        GameHelper.SetActive(_rewardObject, !fight.IsClear);
        GameHelper.SetActive(_nextObject, fight.IsNext);
    }

    public override void Reset()
    {
        base.Reset();
        _itemThumbnail?.Reset();
    }
}

/// <summary>A lesson, with its subject drawn in chalk.</summary>
public sealed class TrainingEntity : ExtraFightEntity
{
    [Scene] private Image? _chalk;
    /// <summary>The drawings by the lesson's number; later lessons share the last one.</summary>
    [Scene] private Sprite[] _drawings = [];

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not LessonRecord lesson) return;
        if (_drawings.Length > 0) _chalk?.Sprite = _drawings[(int)Math.Clamp(lesson.Id - 1, 0, _drawings.Length - 1)];
    }
}

/// <summary>A challenge: the fighter whose side the player takes is in front, at home.</summary>
public sealed class ChallengeEntity : ExtraFightEntity
{
    [Scene] private RawImage? _place;
    [Scene] private Image? _mine, _other;
    [Scene] private Label? _sideLabel;
    // Fighters and places are in the order of these characters.
    [Scene] private long[] _characters = [];
    [Scene] private Sprite[] _fighters = [];
    [Scene] private Texture[] _placeTextures = [];

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not DuelRecord duel) return;
        var (mine, other) = (Array.IndexOf(_characters, duel.Row.MyCharId), Array.IndexOf(_characters, duel.Row.EmCharId));
        _place?.Texture = _placeTextures.SafeGetElementAt(mine);
        _mine?.Sprite = _fighters.SafeGetElementAt(mine);
        _other?.Sprite = _fighters.SafeGetElementAt(other);
        _sideLabel?.Text = GameData.GetLocalizedTextWithFormat("CHALLENGE_TAKE_SIDE", GameData.CharacterIdToCharacterName(duel.Row.MyCharId));
    }
}
