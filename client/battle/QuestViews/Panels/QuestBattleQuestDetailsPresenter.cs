using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The quest, as the battle's menu shows it: name, advised power, the roles of its places and its missions.</summary>
public sealed class QuestBattleQuestDetailsPresenter : TalmetBehaviour
{
    [Stored]
    private TextElement _nameText = null!;

    [Stored]
    private TextElement _questNumberText = null!;

    [Stored]
    private TextElement _recommendedPowerText = null!;

    [Stored]
    private RoleIconMiniSpriteSelector _roleIcons = null!;

    /// <summary>One for each place of the party.</summary>
    [Stored]
    private ImageElement[] _roleImages = [];

    [Stored]
    private UIElement _missionPanel = null!;

    [Stored]
    private Transform _contentBase = null!;

    [Stored]
    private QuestBattleMissionElementPresenter _questBattleMissionElementTemplate = null!;

    public void Initialize(QuestDetailsModel model)
    {
        (_nameText.Text, _questNumberText.Text) = (model.QuestMaster.Name ?? "", model.QuestNumber);
        _recommendedPowerText.Text = model.QuestMaster.RecommendedPower is { } power ? $"{power}" : Term.Battle.NoPowerLimitDisplay.GetTerm();
        if (model.RoleLimitationMaster is { } roles)
        {
            foreach (var (image, slot) in _roleImages.Zip([roles.Slot1, roles.Slot2, roles.Slot3, roles.Slot4]))
            {
                image.Sprite = _roleIcons.GetSprite(FirstRoleOf(slot)) ?? image.Sprite;
            }
        }

        _missionPanel.Show(model.Missions.Length > 0);
        foreach (var mission in model.Missions)
        {
            _questBattleMissionElementTemplate.Copy(_contentBase).Initialize(mission.MissionType, mission.Desc, model.UserQuestStatus.IsCompleteMission(mission.Order));
        }
    }

    /// <summary>None if the place takes anybody.</summary>
    private static RoleType FirstRoleOf(QuestRoleLimitationSlotResponse slot) => slot switch
    {
        { Fighter: true, Sorcerer: true, Hunter: true, Healer: true } => RoleType.None,
        { Fighter: true } => RoleType.Fighter,
        { Sorcerer: true } => RoleType.Sorcerer,
        { Hunter: true } => RoleType.Hunter,
        { Healer: true } => RoleType.Healer,
        _ => RoleType.None,
    };
}

/// <summary>A mission, and whether an earlier battle has achieved it.</summary>
public sealed class QuestBattleMissionElementPresenter : ScriptComponent
{
    /// <summary>Normal and hard when achieved, then the same when not.</summary>
    [Stored]
    private Sprite[] _orderIconSprites = [];

    [Stored]
    private ImageElement _crownImage = null!;

    [Stored]
    private TextElement _missionText = null!;

    public void Initialize(QuestMissionType missionType, string missionName, bool isCompleted) =>
        (_crownImage.Sprite, _missionText.Text) = (_orderIconSprites[(missionType == QuestMissionType.Hard ? 1 : 0) + (isCompleted ? 0 : 2)], missionName);
}
