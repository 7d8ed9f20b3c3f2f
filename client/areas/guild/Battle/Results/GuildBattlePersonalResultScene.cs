using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.GuildBattle.Presenters;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>What the player has done in a battle, as a whole and with each skill.</summary>
public sealed class GuildBattlePersonalResultScene : GuildBattleSceneBase
{
    [Stored]
    public PersonalResultPlayerPresenter PlayerInfo { get; set; } = null!;

    [Stored]
    public PanelBase SkillPanel { get; set; } = null!;

    [Stored]
    public PersonalSkillRankingPlayerPresenter SkillPrefab { get; set; } = null!;

    /// <summary>Stands where no skill has earned anything.</summary>
    [Stored]
    public UIElement Empty { get; set; } = null!;

    [Stored]
    public TextElement NameInfo { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackWithUnloadSelfAsync(null);

    protected override void InitializeCore()
    {
    }

    protected override void Fill(Arrival arrival)
    {
        var args = (GuildBattlePersonalResultSceneArgs)RawArg!;
        PlayerInfo.Initialize(args.PlayerInfo, SceneShared);
        SkillPanel.Refill(SkillPrefab, args.CommandSkill, (row, skill) => row.Initialize(skill, SceneShared));
        Empty.Show(args.CommandSkill.Length == 0);
        NameInfo.Text = Term.GuildBattle.PersonaBattleHistory.GetTermFormat(ApplicationContext.Current.User.UserInfo.Name.Value.ToPlainText());
    }
}
