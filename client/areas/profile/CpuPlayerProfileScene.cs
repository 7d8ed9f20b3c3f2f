using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>A member of the party whom the computer plays.</summary>
public sealed class CpuPlayerProfileScene : CampSceneBase
{
    private const int ShownSkills = 10;

    private readonly ReactiveCollection<CpuPlayerProfileCommandSkill> _skillModelList = [];

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement Power { get; set; } = null!;

    [Stored]
    public TextElement RoleName { get; set; } = null!;

    [Stored]
    public TextElement JobName { get; set; } = null!;

    [Stored]
    public TextElement Comment { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter RoleIcon { get; set; } = null!;

    [Stored]
    public AvatarView Avatar { get; set; } = null!;

    [Stored]
    public CpuPlayerProfileSkillListPresenter CpuPlayerProfileSkillListPresenter { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    public override bool HasFooter => !Args.RequiredNavigateBack;

    private CpuPlayerProfileSceneArgs Args => (CpuPlayerProfileSceneArgs)RawArg!;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackAsync(null).ToUnit();

    protected override void InitializeCore()
    {
        CpuPlayerProfileSkillListPresenter.Initialize(_skillModelList, SceneShared);
        BindClick(BackButton, static () => NavigationService.Current.NavigateBackAsync(null).ToUnit());
    }

    protected override void Fill(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return;
        }

        var player = Args.Member.CpuPlayer;
        (NameText.Text, Power.Text, JobName.Text, Comment.Text) = (player.Name, $"{player.TotalPower()}", player.JobName, player.Comment);
        (RoleIcon.RoleType, RoleName.Text) = (player.RoleType, player.RoleType.ToTermText());
        Avatar.ShowLook(player.JobId, player.AvatarInfo);
        _skillModelList.ReplaceAll([.. Enumerable.Range(1, ShownSkills).Select(position => player.CommandSkills.TryGetValue(position, out var skill)
            ? new CpuPlayerProfileCommandSkill(skill, position)
            : CpuPlayerProfileCommandSkill.CreateEmptyCommandSkill(position))]);
    }
}

public sealed class CpuPlayerProfileSkillListPresenter : RowListPresenter<CpuPlayerProfileCommandSkill, CpuPlayerProfileCommandThumbnailPresenter>;
