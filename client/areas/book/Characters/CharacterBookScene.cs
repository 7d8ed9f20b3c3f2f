/*
 * Shows the character book: one book model is built when the scene is initialized and handed to
 * the presenter, and filling the scene only refreshes that same model.
 */
using Solvane.Quorin.Areas.Book.Presenters.CharacterBook;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Book.Scenes;

using Solvane.Quorin.Areas.Book.Scripts.CharacterBook;

public sealed class CharacterBookSceneArgs() : SolvaneSceneArgsBase(SceneNames.CharacterBook);

public sealed class CharacterBookScene : CampSceneBase
{
    private CharacterBook book = null!;

    [Stored]
    public CharacterBookPresenter CharacterBookPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool UseDefaultTransitionAnimation => false;

    protected override string GetSceneTitleCore() => Term.Book.CharacterBook.GetTerm();

    protected override void InitializeCore()
    {
        book = new CharacterBook().AddTo(LifetimeDisposables);
        CharacterBookPresenter.Initialize(book, SceneShared);
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    /// <summary>
    /// Refreshes the book in place, because the presenter was bound to this instance in
    /// InitializeCore and would keep showing it if another were created here.
    /// </summary>
    protected override void Fill(Arrival arrival) => book.Refresh();
}
