using System.Globalization;
using Solvane.Quorin.Areas.Book.Scripts.CharacterBookDetail;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;
using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

/// <summary>How likely a rank is.</summary>
public sealed class GachaRankRatePresenter : ScriptComponent
{
    [Stored]
    public TextElement RankGroupName { get; set; } = null!;

    [Stored]
    public TextElement Rate { get; set; } = null!;

    public void ShowRate(GachaDrawDetailRankGroup group, float percent)
    {
        RankGroupName.Text = group.ToTermText();
        RankGroupName.Source!.Color = group.ToColor();
        Rate.Text = percent.ToString("0.00", CultureInfo.InvariantCulture) + "%";
    }
}

/// <summary>The featured characters of one rank.</summary>
public sealed class GachaPickupCardRankGroupPresenter : SolvanePresenterBase<IGrouping<CharacterRank, GachaPickupCharacterMasterResponse>>
{
    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    [Stored]
    public GachaPickupCharacterUnitPresenter UnitPrefab { get; set; } = null!;

    [Stored]
    public GachaCharacterRankSpriteSelector CharacterRankSpriteSelector { get; set; } = null!;

    [Stored]
    public TextElement CharacterNum { get; set; } = null!;

    public override void Initialize(IGrouping<CharacterRank, GachaPickupCharacterMasterResponse> group, SceneSharedParameters sceneShared)
    {
        CharacterRankSpriteSelector.Rank = group.Key;
        CharacterNum.Text = $"{Term.Gacha.PickupCharacter.GetTerm()}({group.Count()}種)";
        ListPanel.Refill(UnitPrefab, group, (view, pickup) => view.Initialize(pickup, sceneShared));
    }
}

/// <summary>A featured character at their best.</summary>
public sealed class GachaPickupCharacterUnitPresenter : SolvanePresenterBase<GachaPickupCharacterMasterResponse>
{
    [Stored]
    public CharacterFacePresenter Face { get; set; } = null!;

    [Stored]
    public GachaPickupCharacterRibbonTypePresenter Ribbon { get; set; } = null!;

    [Stored]
    public CommandSkillProperRoleIconPresenter CommandSkillProperRoleIconPresenter { get; set; } = null!;

    [Stored]
    public CharacterSupportSkillPresenter CharacterSupportSkillPresenter { get; set; } = null!;

    [Stored]
    public TextElement CharacterName { get; set; } = null!;

    [Stored]
    public PickupCharacterSkillInfoPresenter Skill { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger DetailButton { get; set; } = null!;

    public override void Initialize(GachaPickupCharacterMasterResponse pickup, SceneSharedParameters sceneShared)
    {
        var master = CharacterMasterCache.ByCharacterId[pickup.CharacterId];
        var status = new CharacterBookMaxStatus(master);
        Face.SetCharacter(master.CharacterId);
        Ribbon.ShowRibbon(pickup.RibbonType);
        CharacterName.Text = master.Name;
        Skill.ShowSkill(status.CommandSkill.Master);
        CommandSkillProperRoleIconPresenter.Initialize((master.Rank, master.RoleTypes), sceneShared);
        CharacterSupportSkillPresenter.Initialize(Observable.Return(status), sceneShared);
        DetailButton.SubscribeClickOrLongPointerDown(
            sceneShared.CanUserInput, () => GachaCharacterDetailSceneArgs.CreateMaxStatusCharacter(master.CharacterId, canViewAfterEvolutionCharacter: true).OpenByTap())
            .AddTo(LifetimeDisposables);
    }
}
