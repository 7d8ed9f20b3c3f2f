using Solvane.Quorin.Areas.Quest.Presenters;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class QuestRoleUnMatchPopupSceneArgs(RoleType[] exclusionRoleTypes) : PopupSceneArgsBase(SceneNames.QuestRoleUnMatchPopup)
{
    public RoleType[] ExclusionRoleTypes => exclusionRoleTypes;
}

/// <summary>Tells a player whose role is refused which roles are wanted.</summary>
public abstract class RoleLimitationPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public RoleIconRow Roles { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore() => BindClick(OkButton, static () => CloseAsync(true));
}

public sealed class QuestRoleUnMatchPopupScene : RoleLimitationPopupSceneBase<QuestRoleUnMatchPopupSceneArgs>
{
    protected override void Fill(QuestRoleUnMatchPopupSceneArgs args)
    {
        (Title.Text, Body.Text, Label.Text) = (Term.Quest.MismatchedRoleTitle.GetTerm(), Term.Quest.MismatchedRoleText.GetTerm(), Term.Quest.CurrentQuestRoleRimitation.GetTerm());
        Roles.Mark(role => !args.ExclusionRoleTypes.Contains(role));
    }
}

public sealed class QuestFailToJoinByRoleLimitationScene : RoleLimitationPopupSceneBase<QuestFailToJoinByRoleLimitationSceneArgs>
{
    protected override void Fill(QuestFailToJoinByRoleLimitationSceneArgs args)
    {
        (Title.Text, Body.Text, Label.Text) = (args.Title, args.Body, args.Label);
        Roles.Mark(role => args.AvailableRoleTypes.HasFlag(role.ToCharacterRoleTypes()));
    }
}
