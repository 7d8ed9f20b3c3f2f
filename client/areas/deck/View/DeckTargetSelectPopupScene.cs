using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckTargetSelectPopupSceneArgs(RoleType roleType) : PopupSceneArgsBase(SceneNames.DeckTargetSelectPopup)
{
    public RoleType RoleType => roleType;
}

/// <summary>Names the role in which the player fights somewhere, and asks whether they want to go and change it.</summary>
public sealed class DeckTargetSelectPopupScene : ArgumentPopupSceneBase<DeckTargetSelectPopupSceneArgs>
{
    [Stored]
    private TextElement roleNameText = null!;

    [Stored]
    private RoleIconMiniSetter roleIconSetter = null!;

    [Stored]
    private Button cancelButton = null!;

    [Stored]
    private Button okButton = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(cancelButton, static () => CloseAsync(false));
        BindClick(okButton, static () => CloseAsync(true));
    }

    protected override void Fill(DeckTargetSelectPopupSceneArgs args) => (roleNameText.Text, roleIconSetter.RoleType) = (args.RoleType.ToTermText(), args.RoleType);
}
