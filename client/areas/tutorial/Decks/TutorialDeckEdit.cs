using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using static Solvane.Quorin.Areas.Tutorial.Presenters.ScreenLesson;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The lesson on decks. It changes only the client's copy of them; the server places the character when the lesson ends.</summary>
public sealed class TutorialDeckEdit(ScreenLesson lesson, DeckPresenter deckPresenter, DeckRoleTabGroupPresenter roleTabs)
    : DeckEdit(ApplicationContext.Current.User.DeckManager.GetCurrentDeck(), CharacterDisplaySwitchType.Character, DeckTabType.Character, isSimpleDisp: false)
{
    public const int RecommendedDeckId = 0;
    public const int OwnDeckId = 1;

    public static bool CanNavigateTutorial => ApplicationContext.Current.Tutorial!.MainTutorialStatus == MainTutorialStatus.CharacterDeckEdit;

    /// <summary>Where the summoned character is put.</summary>
    public static int Position => DeckConstants.SummonSkillSlots[1];

    public ScreenLesson Lesson => lesson;

    public DeckPresenter DeckPresenter => deckPresenter;

    public override bool IsLesson => true;

    public Component RoleTab() => roleTabs.GetRoleTabPresenterByRoleType(SelectedDeck.Value.RoleType);

    public IObservable<Unit> ShowDeck(int deckId) =>
        Do(() => SelectedDeck.Value = ApplicationContext.Current.User.DeckManager.GetDeck(SelectedDeck.Value.RoleType, deckId)).DelayFrames(1);

    /// <summary>The steps of each visit to the screen.</summary>
    public IEnumerable<IObservable<Unit>[]> GetVisits()
    {
        lesson.Skippable();
        UserTutorialModel.AddMainTutorialStatusHistory(MainTutorialDetailStatus.CharacterDeckEdit);
        yield return
        [
            ShowDeck(RecommendedDeckId),
            lesson.Tell(Say("換隊伍", "一開始用的是推薦隊伍。")),
            lesson.Tell(
                Say("換隊伍", "推薦隊伍會自動編好，\n不能自己更換。", VerticalAlignment.Top),
                deckPresenter.GetRecommendInfoUIElement,
                () => deckPresenter.DeckCharacterTabPresenter!.GetRecommendAttentionUIElement()),
            lesson.AskFor(RoleTab, Say("換隊伍", "先換一支隊伍看看吧。")),
            GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.FirstDeckSelect)),
        ];
        yield return
        [
            ShowDeck(OwnDeckId),
            lesson.AskForTile(Place, Say("加入夥伴", "這支隊伍可以自己安排。\n把夥伴放上去吧！", VerticalAlignment.Top)),
            GoTo(() => new TutorialDeckCharacterSelectSceneArgs(SelectedDeck.Value)),
        ];
        yield return
        [
            Do(UpdateModel),
            Done(),
            lesson.Tell(Say("加入夥伴", "這樣一來，\n新夥伴就能上場了。", VerticalAlignment.Top), Place),
            lesson.Tell(Say("建議", "還不熟悉的時候，\n用推薦隊伍最方便。")),
            lesson.PointAt(RoleTab),
            lesson.AskFor(RoleTab, Say("換職責", "按這裡，\n就能換成別的職責。")),
            GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.RoleChangeExercises)),
        ];
        yield return
        [
            ShowDeck(RecommendedDeckId),
            lesson.Tell(Say("建議", "熟悉以後，\n就自己編隊看看吧。")),
            SumUp(TutorialSummaryPopupType.CharacterDeckEdit),
            lesson.AskFor(static () => Footer.CardJobButton, Say("職業盤", "接著來讓職業變強吧！")),
            Advance(),
        ];
    }

    private static TutorialMessageBoxSceneArgs Say(string title, string body, VerticalAlignment position = VerticalAlignment.Center) => new(title, body, position);

    private Component Place() => deckPresenter.DeckCharacterTabPresenter!.GetDeckCharacterPresenter(Position);
}
