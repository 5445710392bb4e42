using Client.Scripts;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A strip of paper is drawn across the board, with somebody or something on it.</summary>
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

/// <summary>Tells who waits on the square.</summary>
public sealed class CharaFightCutIn : CutIn
{
    [Scene] private Transform? _fightSkinRoot;

    private SceneObject? _cloneSkin;

    /// <param name="characterId">Whose name is told.</param>
    /// <param name="skinId">What he wears.</param>
    /// <param name="objectPool">Without his figure in it the strip tells his name alone.</param>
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

/// <summary>A story opens: its lamp on the way to the last one lights up.</summary>
public sealed class StoryCutIn : CutIn
{
    private const float Off = 0.35f;

    /// <summary>One for each story that cards open.</summary>
    [Scene] private Image[] _gaugeGlowRootList = [];

    /// <param name="name">The story's.</param>
    /// <param name="glowIndex">How many are open now; 0: it's none of these.</param>
    /// <param name="count">Of all that cards open.</param>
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
