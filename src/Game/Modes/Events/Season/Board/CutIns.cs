namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A strip of paper is drawn across the board, with an opponent or a story on it.</summary>
public abstract class CutIn : Component
{
    private const float Comes = 0.3f, Stays = 0.8f, Goes = 0.2f, Wide = 700;

    [Scene] private Label? _textLabel, _nameLabel;

    private float _time;

    public bool IsPlayingCutInAnimation => _time < Comes + Stays + Goes;

    protected void Play(string text, string name)
    {
        _textLabel?.Text = GameData.GetLocalizedText(text);
        _nameLabel?.Text = name;
        _time = 0;
        Move();
        GameHelper.SetActive(this, true);
    }

    public virtual void Stop() => GameHelper.SetActive(this, false);

    protected override void OnFrame()
    {
        _time += Clock.Delta;
        Move();
    }

    private void Move()
    {
        var x = _time < Comes ? Tween.At(Ease.OutCubic, _time / Comes) - 1 : Tween.At(Ease.InCubic, Math.Clamp((_time - Comes - Stays) / Goes, 0, 1));
        Transform.AnchoredPosition = Transform.AnchoredPosition with { X = Wide * x };
    }
}

/// <summary>Announces the opponent who waits on the square.</summary>
public sealed class CharaFightCutIn : CutIn
{
    [Scene] private Transform? _fightSkinRoot;

    private SceneObject? _cloneSkin;

    /// <param name="characterId">The opponent, who is named.</param>
    /// <param name="skinId">The opponent's outfit.</param>
    /// <param name="objectPool">If the opponent's figure isn't in it, the strip shows only the name.</param>
    public void Play(long characterId, long skinId, ObjectPool objectPool)
    {
        var template = objectPool.GetPrefab(GameData.FightSkinIdToPuppet2DAssetBundleName(skinId));
        if (template != null && _fightSkinRoot != null)
        {
            _cloneSkin = World.Copy(template, _fightSkinRoot);
            _cloneSkin.Transform.LocalPosition = default;
            GameHelper.SetActive(_cloneSkin, true);
        }

        Play("SEASON_EVENT_CUTIN_FIGHT", GameData.CharacterIdToCharacterName(characterId));
    }

    public override void Stop()
    {
        base.Stop();
        World.Destroy(_cloneSkin);
        _cloneSkin = null;
    }
}

/// <summary>A story opens: its lamp in the row lights up.</summary>
public sealed class StoryCutIn : CutIn
{
    private const float Off = 0.35f;

    /// <summary>One lamp for each story that cards open.</summary>
    [Scene] private Image[] _gaugeGlowRootList = [];

    /// <param name="name">The story's.</param>
    /// <param name="glowIndex">How many of the stories that cards open are open now; 0: the new story isn't one of them.</param>
    /// <param name="count">How many stories cards open in all.</param>
    public void Play(string name, int glowIndex, int count)
    {
        for (var i = 0; i < _gaugeGlowRootList.Length; i++)
        {
            GameHelper.SetActive(_gaugeGlowRootList[i], glowIndex > 0 && i < count);
            _gaugeGlowRootList[i].Color = Color.White.WithAlpha(i < glowIndex ? 1 : Off);
            var size = i == glowIndex - 1 ? 1.4f : 1;
            _gaugeGlowRootList[i].Transform.LocalScale = new(size);
        }

        Play("SEASON_EVENT_CUTIN_STORY", name);
    }
}
