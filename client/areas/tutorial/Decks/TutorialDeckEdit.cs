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
            lesson.Tell(Say("隊伍的切換", "初期設定是系統推薦的隊伍")),
            lesson.Tell(
                Say("隊伍的切換", "推薦隊伍會自動編隊，\n無法自行編隊", VerticalAlignment.Top),
                deckPresenter.GetRecommendInfoUIElement,
                () => deckPresenter.DeckCharacterTabPresenter!.GetRecommendAttentionUIElement()),
            lesson.AskFor(RoleTab, Say("隊伍的切換", "首先試著切換隊伍吧")),
            GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.FirstDeckSelect)),
        ];
        yield return
        [
            ShowDeck(OwnDeckId),
            lesson.AskForTile(Place, Say("將夥伴加入隊伍", "隊伍已可編輯，\n將夥伴設置上去吧", VerticalAlignment.Top)),
            GoTo(() => new TutorialDeckCharacterSelectSceneArgs(SelectedDeck.Value)),
        ];
        yield return
        [
            Do(UpdateModel),
            Done(),
            lesson.Tell(Say("將夥伴加入隊伍", "這樣一來，獲得的夥伴\n就可以在戰鬥中使用了", VerticalAlignment.Top), Place),
            lesson.Tell(Say("建議", "在習慣之前，\n選用自動編隊的推薦隊伍會很方便喔")),
            lesson.PointAt(RoleTab),
            lesson.AskFor(RoleTab, Say("職責變更", "按下職責按鈕，\n就可以變更職責")),
            GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.RoleChangeExercises)),
        ];
        yield return
        [
            ShowDeck(RecommendedDeckId),
            lesson.Tell(Say("建議", "習慣之後，\n就試著自己編隊看看吧")),
            lesson.LeadOn(TutorialSummaryPopupType.CharacterDeckEdit, static () => Footer.CardJobButton, Say("職業盤", "接著來強化職業吧")),
        ];
    }

    private static TutorialMessageBoxSceneArgs Say(string title, string body, VerticalAlignment position = VerticalAlignment.Center) => new(title, body, position);

    private Component Place() => deckPresenter.DeckCharacterTabPresenter!.GetDeckCharacterPresenter(Position);
}
