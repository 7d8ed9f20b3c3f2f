using Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The base of what shows someone whom the player can pick.</summary>
public abstract class SelectableChatMemberPresenterBase : SolvanePresenterBase<SelectableChatMember>
{
    [Stored]
    public Button BaseButton { get; set; } = null!;

    protected SelectableChatMember Model { get; set; } = null!;

    /// <summary>What belongs to the member in view, and goes when another takes the place.</summary>
    protected CompositeDisposable ModelDependentDisposables { get; } = [];

    protected SceneSharedParameters SceneShared { get; private set; } = null!;

    public override void Initialize(SelectableChatMember presenterArgument, SceneSharedParameters sceneSharedParamter)
    {
        (SceneShared, Model) = (sceneSharedParamter, presenterArgument);
        ModelDependentDisposables.AddTo(LifetimeDisposables);
        ReplaceModel(presenterArgument);
    }

    /// <summary>Shows a member and follows them.</summary>
    public abstract void ReplaceModel(SelectableChatMember model);
}
