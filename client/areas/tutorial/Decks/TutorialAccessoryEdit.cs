using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scenes;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using static Solvane.Quorin.Areas.Tutorial.Presenters.ScreenLesson;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The end of the lesson on accessories: wearing the one that was made. A recommended deck can't be edited, so it is left for that.</summary>
public sealed class TutorialAccessoryEdit(TutorialDeckEdit edit)
{
    private DeckAccessoryThumnailPresenter Slot => edit.DeckPresenter.DeckAccessoryTabPresenter!.GetThumnailForTutorial();

    /// <summary>The steps of each visit to the screen.</summary>
    public IEnumerable<IObservable<Unit>[]> GetVisits()
    {
        var (lesson, needBackReccomend) = (edit.Lesson, edit.SelectedDeck.Value.IsRecommendDeck);
        if (needBackReccomend)
        {
            yield return
            [
                lesson.AskFor(edit.RoleTab, Words(Term.Accessory.TutorialAccessoryEditTitle1, Term.Accessory.TutorialAccessoryEditBody1)),
                GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.ChangeToReccomend)),
            ];
        }

        yield return
        [
            edit.ShowDeck(needBackReccomend ? TutorialDeckEdit.OwnDeckId : edit.SelectedDeck.Value.DeckId),
            lesson.AskFor(() => edit.DeckPresenter.EditTabPresenter.GetButton(DeckTabType.Accessory), Say("顯示畫面切換為飾品", VerticalAlignment.Bottom)),
            Do(() => edit.TabType.Value = DeckTabType.Accessory),
            lesson.Tell(Say(Term.Accessory.TutorialAccessoryEditBody2.GetTerm())),
            Observable.Defer(() => lesson.AskForTile(() => Slot, Say(Term.Accessory.TutorialAccessoryEditBody3.GetTermFormat(Slot.Model.Value.AccessoryCategory.ToTermText()), VerticalAlignment.Bottom))),
            Do(() => Slot.OnSlotAvailable!(Slot).Subscribe()),
        ];

        IObservable<Unit>[] wayOut = needBackReccomend
            ?
            [
                lesson.AskFor(edit.RoleTab, Words(Term.Accessory.TutorialAccessoryEditTitle5, Term.Accessory.TutorialAccessoryEditBody5)),
                GoTo(static () => new TutorialDeckSelectSceneArgs(TutorialDeckSelect.BackFromReccomend)),
            ]
            : [GoTo(static () => new CrafterTopSceneArgs(false), SceneStackOperation.None)];
        yield return
        [
            lesson.Tell(Say(Term.Accessory.TutorialAccessoryEditBody4.GetTerm(), VerticalAlignment.Bottom), () => Slot),
            SumUp(TutorialSummaryPopupType.AccessoryDeckEdit),
            Observable.Defer(() => Accessory.FinishCrafterTutorial(edit.SelectedDeck.Value.RoleType, edit.SelectedDeck.Value.DeckId)).ToUnit(),
            Do(edit.UpdateModel),
            .. wayOut,
        ];
    }

    private static TutorialMessageBoxSceneArgs Say(string body, VerticalAlignment position = VerticalAlignment.Top) =>
        new(Term.Accessory.TutorialAccessoryEditTitle2.GetTerm(), body, position);
}
