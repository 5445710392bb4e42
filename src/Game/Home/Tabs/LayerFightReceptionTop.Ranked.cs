using Client.Scenes.Parcels;
using Plinth.Media;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A ranked fight: first the deck, then the search for an opponent. Whoever gives that up has the decks before him again.</summary>
public sealed partial class LayerFightReceptionTop
{
    private const string Receptions = "scenes/fightreception";

    private StateStackResult StateRankFight_(StateStack s)
    {
        const int Decks = 1, Chosen = 2, Return = 3, End = 9;
        switch (s.Phase)
        {
            case 0:
                s.Phase = Decks;
                Hush();
                GameData.SetSelectedFightMode(FightMode.RankMatching);
                PushStateFadeOut(s, MoveSeconds, isPullLayer: false);
                break;
            case Decks:
                s.Phase = Chosen;
                Model!.ResultDialog.ResetResult();
                MenuStateDelegates.PushStateShowDeckList(s, this, Model, new(DeckMode.RankFight));
                break;
            case Chosen when Model!.ResultDialogButtonId == DialogButtonId.Button2:
                s.Phase = Decks;
                LayerFightReceptionAutoMatch.PushStateOpen(s, this, Model);
                break;
            case Chosen:
                s.Phase = Return;
                break;
            case Return:
                s.Phase = End;
                ShowDeck();
                Model!.MenuHeader?.Show(false);
                Model.MenuFooter?.Show(false);
                MusicManager.RequestPlay("bgm", MenuDefines.MusicOf(MenuScenes.Home), CueingType.Cliff, 0.25f);
                PushStateFadeIn(s, MoveSeconds);
                break;
            default:
                SpeakAgain();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }
}
