namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to the popup for players whom the servers no longer know.</summary>
public sealed class UnauthenticatedErrorPopupSceneArgs() : PopupSceneArgsBase("UnauthenticatedErrorPopup");

/// <summary>Offers ways out when the servers no longer know the player.</summary>
public sealed class UnauthenticatedErrorPopupScene : SolvanePopupSceneBase
{
    private readonly UnauthenticatedErrorPopup model = new();

    [Stored]
    public Button ContactButton { get; set; } = null!;

    [Stored]
    public Button UserResetButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected override bool RequireFetch => false;

    protected override void InitializeCore()
    {
        BindClick(ContactButton, model.ContactAsync);
        BindClick(UserResetButton, model.ResetUserAsync);
        BindClick(CancelButton, model.CancelAsync);
    }
}
