using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What the end looks like.</summary>
public sealed partial class LayerEnd
{
    private const float Seconds = 0.4f;

    private string Reason()
    {
        var reason = Context!.JudgeReason switch
        {
            JudgeReason.MaxDamage => "MAXDAMAGE",
            JudgeReason.LibraryOut => Context.InDamageCheck ? "LIBRARYOUT_DAMAGE"
                : Context.InDriveStep && LosePlayer == Context.TurnPlayer ? "LIBRARYOUT_REVEAL" : "LIBRARYOUT",
            JudgeReason.ShAbsent => "SHADSENT",
            JudgeReason.TimeOut => "TIMEOUT",
            JudgeReason.GiveUp => "GIVEUP",
            JudgeReason.Unseen => "UNSEEN",
            _ => "",
        };
        var timeOuts = GameData.GetFixedText(NumberTextHelper.ToFullWidth(GameData.GetFightTimeOutMax()));
        var text = Context.IsSpectatorRole
            ? GameData.GetLocalizedTextWithFormat($"FIGHT-JUDGE-WATCH_{reason}", LosePlayer!.Settings?.UserName, LosePlayer.Oppo!.Settings?.UserName)
            : GameData.GetLocalizedTextWithFormat($"FIGHT-JUDGE-{(HasWon ? "WIN" : "LOSE")}_{reason}", timeOuts);
        return Context.JudgeReason == JudgeReason.MaxDamage && Model!.LastBlow is { } blow ? $"{text}\n{blow.Tell()}" : text;
    }

    /// <summary>The local player's figure, and the loser's card back.</summary>
    private IEnumerator CoStateLoadSkins()
    {
        var settings = ModelFight.GetSettingData() ?? Context!.Settings;
        if (settings is not { P1: { } p1 }) yield break;
        foreach (var image in SleeveImage) image.Texture = Model!.GetCardSleeve(settings.Players[LosePlayer!.Index].ShownSleeveId);
        var figure = $"{(HasWon ? "win" : "lose")}{p1.SkinId:D9}";
        yield return AssetBundleManager.CoTake<SceneObject>(GameData.SkinIdToSkinWinLoseAssetBundleName(figure), GameData.SkinIdToSkinWinLoseAssetName(figure), template =>
        {
            var place = HasWon ? BustupSkinWin : BustupSkinLose;
            if (template != null && place != null) World.Copy(template, place).Transform.LocalPosition = Vector3.Zero;
        });
    }

    private IEnumerator CoHit()
    {
        SwitchBoardOff();
        GameHelper.SetActive(BGMask, false);
        GameHelper.SetActive(LastLight, false);
        GameHelper.SetActive(YarareLayer, true);
        SoundManager.PlayFight("damage_player");
        YarareAnime?.Set("LoseAnime", true);
        for (var t = 0f; t < 1.2f; t += Dt) yield return null;
        FightUtil.FightVoicePlay(LosePlayer!, "DamageBig");
    }

    private IEnumerator WinLoseProduction()
    {
        if (HasWon)
        {
            while (!WinAnime!.State.Is("WinLoop")) yield return null;
            yield return CoFade(WinReasonText);
            yield break;
        }

        yield return CoMove(t =>
        {
            foreach (var bar in new[] { LoseLineL, LoseLineR })
            {
                if (bar == null) continue;
                bar.Transform.Resize(BarWidth, float.Lerp(BarStart, BarEnd, t));
                bar.Color = new(1, 1, 1, t);
            }
        });
        FightUtil.FightVoicePlay(LosePlayer!, "FightEnd");
        yield return CoMove(t =>
        {
            if (Lose != null) Lose.LocalPosition = new(float.Lerp(TitleAway, 0, t), TitleHeight, 0);
        });
        yield return CoFade(LoseReasonText);
    }

    private static IEnumerator CoFade(Label? label) =>
        label == null || label.Text == "" ? CoMove(_ => { }) : CoMove(t => label.Color = label.Color with { A = t });

    /// <summary>Quick at first, then ever slower.</summary>
    private static IEnumerator CoMove(Action<float> step)
    {
        for (var t = 0f; t < 1;)
        {
            t = Math.Min(1, t + Director.DeltaTime / Seconds);
            step(1 - MathF.Pow(1 - t, 5));
            yield return null;
        }
    }
}
