using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>A ranking of a battle on a tab of its result.</summary>
public abstract class GuildBattleRankingPanelPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<GuildBattleResultResponse?>>
{
    [Stored]
    public PanelBase BasePanel { get; set; } = null!;

    [Stored]
    public RankingPlayerPresenter Prefab { get; set; } = null!;

    /// <summary>Stands where nobody is ranked.</summary>
    [Stored]
    public UIElement Empty { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<GuildBattleResultResponse?> result, SceneSharedParameters sceneShared) =>
        result.OfType<GuildBattleResultResponse>().Select(GetRows).Subscribe(rows =>
        {
            BasePanel.Refill(Prefab, rows, (row, player) => row.Initialize(player, sceneShared));
            Empty.Show(rows.Length == 0);
        }).AddTo(LifetimeDisposables);

    protected abstract GuildBattleRankingRow[] GetRows(GuildBattleResultResponse battle);
}

public sealed class GPRankingPanelPresenter : GuildBattleRankingPanelPresenter
{
    protected override GuildBattleRankingRow[] GetRows(GuildBattleResultResponse battle) => GuildBattleRankings.ByGp(battle);
}

public sealed class KillRankingPanelPresenter : GuildBattleRankingPanelPresenter
{
    protected override GuildBattleRankingRow[] GetRows(GuildBattleResultResponse battle) => GuildBattleRankings.ByKills(battle);
}

public sealed class SkillRankingPanelPresenter : GuildBattleRankingPanelPresenter
{
    protected override GuildBattleRankingRow[] GetRows(GuildBattleResultResponse battle) => GuildBattleRankings.BySkills(battle);
}

/// <summary>A ranked member. Held, the row leads to their profile.</summary>
public sealed class RankingPlayerPresenter : GuildBattleMemberPresenter<GuildBattleRankingRow>
{
    [Stored]
    public TextElement power = null!;

    [Stored]
    public TextElement Value { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger profileButton = null!;

    /// <summary>None in rankings of members.</summary>
    [Stored]
    public PersonalSkillRankingPlayerPresenter? CommandSkill { get; set; }

    public override void Initialize(GuildBattleRankingRow row, SceneSharedParameters sceneShared)
    {
        ShowMember(row.Model, row.IsEnemy, row.Ranking, row.GuildRanking, sceneShared);
        (power.Text, Value.Text) = ($"{row.Model.BattleUser.TotalPower:#,0}", $"{row.Value:#,0}");
        profileButton.SubscribeLongPointerDown(
            sceneShared.CanUserInput, () => NavigationService.Current.NavigateAsync(new UserProfileSceneArgs(row.Model.User.Uid, UserProfileSceneType.Default), SceneStackOperation.Push))
            .AddTo(LifetimeDisposables);
        if (row.CommandSkill is { } skill)
        {
            CommandSkill?.Initialize(skill, sceneShared);
        }
    }
}

/// <summary>A skill, whose it is and what it has earned. Held, it explains itself.</summary>
public sealed class PersonalSkillRankingPlayerPresenter : SolvanePresenterBase<GuildBattleCommandSkillRankingResponse>
{
    [Stored]
    public TextElement? gp;

    [Stored]
    public TextElement CharacterName { get; set; } = null!;

    [Stored]
    public TextElement SkillName { get; set; } = null!;

    [Stored]
    public CommandSkillThumbnailPresenter CommandSkill { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger skillButton = null!;

    public override void Initialize(GuildBattleCommandSkillRankingResponse use, SceneSharedParameters sceneShared)
    {
        var skill = new ViewableCommandSkill(use.CommandSkill, SkillLevelInfo.Empty(), ignoreRoleBonus: false).AddTo(LifetimeDisposables);
        CommandSkill.Initialize(skill, sceneShared);
        gp?.Text = $"{use.Gp:#,0}";
        SkillName.Text = skill.Master.Name;
        CharacterName.Text = use.CommandSkill.SourceCharacterId is { } id ? CharacterMasterCache.ByCharacterId[id].Name : "";
        skillButton.SubscribeLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(new SkillDetailPopUpSceneArgs(skill, isViewDetailButton: false))).AddTo(LifetimeDisposables);
    }
}
