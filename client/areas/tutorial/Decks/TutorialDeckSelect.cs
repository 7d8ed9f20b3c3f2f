using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using static Solvane.Quorin.Areas.Tutorial.Presenters.ScreenLesson;
using static Solvane.Quorin.Areas.Tutorial.Scripts.TutorialDeckEdit;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>What the lessons teach on the list of decks, visit by visit.</summary>
public static class TutorialDeckSelect
{
    public static IObservable<Unit>[] FirstDeckSelect(TutorialDeckSelectScene list) =>
    [
        list.Lesson.Skippable().Tell(new("牌組的切換", "按下職責按鈕，\n就會顯示出該職責的牌組", VerticalAlignment.Bottom), list.RoleTab),
        .. PickOwnDeck(list, new("牌組的切換", "首先試著切換牌組吧", VerticalAlignment.Bottom), new("牌組的切換", "這樣一來，牌組就變更完畢了", VerticalAlignment.Bottom)),
    ];

    public static IObservable<Unit>[] RoleChangeExercises(TutorialDeckSelectScene list) =>
    [
        ChangeRole(list),
        ChangeRole(list),
        ChangeRole(list),
        list.Lesson.Tell(new("職責變更", $"每個職責都有{list.DeckList.Count}個牌組，\n\n※其中一個便是推薦牌組", VerticalAlignment.Center), list.RoleTab),
        ChangeRole(list),
        list.Mark(OwnDeckId),
        list.Lesson.AskFor(() => list.DeckList[RecommendedDeckId].SelectButton, new("職責變更", "復原成原先的推薦牌組", VerticalAlignment.Bottom)),
        list.Mark(RecommendedDeckId),
        Do(static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default).Subscribe()),
    ];

    public static IObservable<Unit>[] ChangeToReccomend(TutorialDeckSelectScene list) => PickOwnDeck(
        list,
        Words(Term.Accessory.TutorialAccessoryEditDeckSelectTitle1, Term.Accessory.TutorialAccessoryEditDeckSelectBody1, VerticalAlignment.Bottom),
        Words(Term.Accessory.TutorialAccessoryEditDeckSelectTitle1, Term.Accessory.TutorialAccessoryEditDeckSelectBody2, VerticalAlignment.Bottom));

    public static IObservable<Unit>[] BackFromReccomend(TutorialDeckSelectScene list) =>
    [
        list.Lesson.AskFor(() => list.DeckList[RecommendedDeckId].SelectButton),
        list.Mark(RecommendedDeckId),
        GoTo(static () => new CrafterTopSceneArgs(false), SceneStackOperation.Clear),
    ];

    private static IObservable<Unit>[] PickOwnDeck(TutorialDeckSelectScene list, TutorialMessageBoxSceneArgs request, TutorialMessageBoxSceneArgs praise) =>
    [
        list.Lesson.AskFor(() => list.DeckList[OwnDeckId].SelectButton, request),
        list.Mark(OwnDeckId),
        list.Lesson.Tell(praise, () => list.DeckList[OwnDeckId]),
        Do(static () => NavigationService.Current.NavigateBackAsync(Unit.Default).Subscribe()),
    ];

    /// <summary>A hand taps the next role's tab.</summary>
    private static IObservable<Unit> ChangeRole(TutorialDeckSelectScene list) => Observable.Defer(() =>
    {
        var (tabs, role) = (list.RoleTabGroupPresenter, list.SelectingDeck.Value.Role);
        var change = Do(SolvaneSceneBase.DisableUserInput).SelectMany(_ => list.RoleChangeAnimationPresenter.ChangeRole(role, role.Next()));
        return list.Lesson.Watch(() => [tabs, list.ScrollViewer], change);
    });
}
