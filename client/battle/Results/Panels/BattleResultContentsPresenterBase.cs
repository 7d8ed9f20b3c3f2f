using System.Collections;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>One panel of a quest's result.</summary>
public abstract class BattleResultContentsPresenterBase : SolvanePresenterBase<QuestResultModel>
{
    [Stored]
    public string Title { get; set; } = null!;

    public abstract QuestResultWindowType WindowType { get; }

    /// <summary>The help that is offered with it; 0 for none.</summary>
    public virtual int ArticleId => 0;

    public UIElement ContentsBase => GetComponent<UIElement>()!;

    internal Button SkipArea { get; set; } = null!;

    protected QuestResultModel Model { get; private set; } = null!;

    protected SceneSharedParameters SceneShared { get; private set; } = null!;

    public sealed override void Initialize(QuestResultModel presenterArgument, SceneSharedParameters sceneShared)
    {
        (Model, SceneShared) = (presenterArgument, sceneShared);
        Fill();
    }

    /// <summary>Tells what it has to tell. The player can go on when it ends.</summary>
    public abstract IEnumerator OnOpen();

    /// <summary>Writes it as it is before anything has moved.</summary>
    protected abstract void Fill();

    /// <summary>A tap anywhere ends the animation.</summary>
    protected StreamWait<Unit> Skippable(IObservable<Unit> animation)
    {
        SkipArea.Show(true);
        return animation.TakeLast(1).TakeUntil(SkipArea.OnClickAsObservable()).DefaultIfEmpty().Do(_ => SkipArea.Show(false)).ToWait();
    }
}
