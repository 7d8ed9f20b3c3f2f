using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckCharacterAutoSetSceneArgs(ReactiveProperty<PlayerDeck> deck) : PopupSceneArgsBase(SceneNames.DeckCharacterAutoSet)
{
    /// <summary>It holds the changed deck afterwards.</summary>
    public ReactiveProperty<PlayerDeck> Deck => deck;
}

/// <summary>The ways to fill a deck without choosing each member: by the server's advice, or like another deck.</summary>
public sealed class DeckCharacterAutoSetScene : ShowingPopupSceneBase<DeckCharacterAutoSetSceneArgs>
{
    [Stored]
    private Button recommendButton = null!;

    [Stored]
    private Button copyButton = null!;

    public IObservable<Unit> RecommendConfirm() => DeckQuestions.AskAsync(Term.Deck.CharacterAutoSetRecommendTitle, "確定要照推薦編成\n設置角色嗎\n？")
        .SelectMany(_ => Args.Deck.Value.EditRecommendCharacters(StatusCategory.None, Elements.None))
        .SelectMany(static _ => NavigationService.Current.TellAsync(Term.Deck.CharacterAutoSetRecommendTitle, "已照推薦編成設定角色成功"))
        .Do(_ => Args.Deck.Reload())
        .SelectMany(static _ => CloseAsync(Unit.Default));

    protected override void InitializeViews()
    {
        BindClick(recommendButton, RecommendConfirm);
        BindClick(copyButton, () => NavigationService.Current.NavigateAsync(new DeckCopySelectSceneArgs(Args.Deck)));
    }

    protected override void Fill(DeckCharacterAutoSetSceneArgs args)
    {
    }
}
