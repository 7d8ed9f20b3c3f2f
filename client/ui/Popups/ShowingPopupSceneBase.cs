namespace Solvane.Quorin.Core.Scene;

/// <summary>A popup that shows what its arguments say, until the player closes it with its button or the back key.</summary>
public abstract class ShowingPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected sealed override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CloseButton);
        InitializeViews();
    }

    protected virtual void InitializeViews()
    {
    }
}
