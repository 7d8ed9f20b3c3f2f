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

    public override IObservable<Unit> PrepareAsync()
    {
        book = new CharacterBook().AddTo(LifetimeDisposables);
        return base.PrepareAsync();
    }

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        book.Refresh();
        return base.AdaptAsync(stayVisible, options);
    }

    protected override string GetSceneTitleCore() => Term.Book.CharacterBook.GetTerm();

    protected override void InitializeCore() => CharacterBookPresenter.Initialize(book, SceneShared);
}
