/*
 * Shows skill details as popups, one scene for each kind of arguments. InitializeViews connects a
 * presenter to a subject, property or collection that the scene owns, and Fill pushes the
 * arguments into it. That order matters: a subject keeps nothing for late subscribers, so a skill
 * sent before the presenter listens would be lost.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Skill.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Skill.Scenes;

public sealed class SkillDetailPopUpScene : ShowingPopupSceneBase<SkillDetailPopUpSceneArgs>
{
    private readonly Subject<ViewableCommandSkill> skill = new();

    [Stored]
    public CommandSkillDetailPresenter SkilllPresenter { get; set; } = null!;

    protected override void InitializeViews() => SkilllPresenter.Initialize(skill, SceneShared);

    protected override void Fill(SkillDetailPopUpSceneArgs args)
    {
        // Set before the skill is sent, because the presenter reads it while it draws that skill.
        SkilllPresenter.IsLevelBonusButtonEnable = args.IsViewDetailButton;
        skill.OnNext(args.Skill);
    }
}

public sealed class ModeSkillDetailPopUpScene : ShowingPopupSceneBase<ModeSkillDetailPopUpSceneArgs>
{
    private readonly Subject<ModeSkillMasterResponse> skill = new();

    [Stored]
    public ModeSkillDetailPresenter SkilllPresenter { get; set; } = null!;

    protected override void InitializeViews() => SkilllPresenter.Initialize(skill, SceneShared);

    protected override void Fill(ModeSkillDetailPopUpSceneArgs args) => skill.OnNext(args.Skill);
}

public sealed class CpuPlayerSkillDetailPopUpScene : ShowingPopupSceneBase<CpuPlayerSkillDetailPopUpSceneArgs>
{
    /// <summary>
    /// Its source never fires, so the property brings nothing until Fill writes the first skill. An
    /// initial null would reach the presenter, which reads the skill's members at once.
    /// </summary>
    private readonly ReactiveProperty<CpuPlayerProfileCommandSkill> skill = new(Observable.Never<CpuPlayerProfileCommandSkill>());

    [Stored]
    public CpuPlayerSkillDetailPresenter CpuPlayerSkillDetailPresenter { get; set; } = null!;

    protected override void InitializeViews() => CpuPlayerSkillDetailPresenter.Initialize(skill, SceneShared);

    protected override void Fill(CpuPlayerSkillDetailPopUpSceneArgs args) => skill.Value = args.Skill;
}

public sealed class SupportSkillDetailPopUpScene : ShowingPopupSceneBase<SupportSkillDetailPopUpSceneArgs>
{
    [Stored]
    public SupportSkillDetailCollectionPresenter SupportSkillDetailCollectionPresenter { get; set; } = null!;

    public ReactiveCollection<ISupportSkill> Model { get; } = [];

    /// <summary>
    /// Goes through all rows, inactive ones too, and writes true or false to each, so that a row
    /// which was locked before is freed again. Skills are matched by reference: two of the same
    /// type and rate can differ in their lock.
    /// </summary>
    public void SetLocked()
    {
        foreach (var row in SupportSkillDetailCollectionPresenter.GetComponentsInChildren<SupportSkillDetailPresenter>(true))
        {
            row.IsLocked.Value = Args.LockedSkills.Contains(row.Skill.Value, ReferenceEqualityComparer.Instance);
        }
    }

    protected override void InitializeViews() => SupportSkillDetailCollectionPresenter.Initialize(Model, SceneShared);

    protected override void Fill(SupportSkillDetailPopUpSceneArgs args)
    {
        Model.ReplaceAll(args.Skills);
        // Rows must hold the new skills first, since the lock is looked up by each row's own
        // skill.
        SetLocked();
    }
}

public sealed class RoleBonusDetailPopupScene : ShowingPopupSceneBase<RoleBonusDetailPopupSceneArgs>
{
    [Stored]
    public CommandSkillRoleBonusDetailCollectionPresenter CommandSkillRoleBonusDetailCollectionPresenter { get; set; } = null!;

    public ReactiveCollection<CommandSkillRoleBonusMaster> Model { get; } = [];

    protected override void InitializeViews() => CommandSkillRoleBonusDetailCollectionPresenter.Initialize(Model, SceneShared);

    protected override void Fill(RoleBonusDetailPopupSceneArgs args) => Model.ReplaceAll(args.RoleBonuses);
}
