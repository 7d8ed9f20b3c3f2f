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
            lesson.Tell(Say("牌組的切換", "初期設定是系統推薦的牌組")),
            lesson.Tell(
                Say("牌組的切換", "推薦牌組會\n自動編成，\n無法自行編成", VerticalAlignment.Top),
                deckPresenter.GetRecommendInfoUIElement,
                () => deckPresenter.DeckCharacterTabPresenter!.GetRecommendAttentionUIElement()),
            lesson.AskFor(RoleTab, Say("牌組的切換", "首先試著切換牌組吧")),
            GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.FirstDeckSelect)),
        ];
        yield return
        [
            ShowDeck(OwnDeckId),
            lesson.AskForTile(Place, Say("將角色加入牌組", "牌組已可編輯，\n將角色設置上去吧", VerticalAlignment.Top)),
            GoTo(() => new TutorialDeckCharacterSelectSceneArgs(SelectedDeck.Value)),
        ];
        yield return
        [
            Do(UpdateModel),
            lesson.Tell(Say("將角色加入牌組", "這樣一來，獲得的角色\n就可以在戰鬥中使用了"), Place),
            lesson.Tell(Say("建議", "在習慣之前，\n選用自動編成的推薦牌組會很方便喔")),
            lesson.PointAt(RoleTab),
            lesson.AskFor(RoleTab, Say("職責變更", "按下職責按鈕，\n就可以變更職責")),
            GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.RoleChangeExercises)),
        ];
        yield return
        [
            ShowDeck(RecommendedDeckId),
            lesson.Tell(Say("建議", "習慣之後，\n就試著自己編成看看牌組吧")),
            lesson.LeadOn(TutorialSummaryPopupType.CharacterDeckEdit, static () => Footer.CardJobButton, Say("職業格", "接著來強化職業吧")),
        ];
    }

    private static TutorialMessageBoxSceneArgs Say(string title, string body, VerticalAlignment position = VerticalAlignment.Center) => new(title, body, position);

    private Component Place() => deckPresenter.DeckCharacterTabPresenter!.GetDeckCharacterPresenter(Position);
}
