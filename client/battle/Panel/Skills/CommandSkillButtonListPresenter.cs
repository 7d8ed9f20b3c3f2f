using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <param name="ToPosition">The last one that belongs to the row.</param>
public sealed record CommandSkillButtonListPresenterArgs(CurrentPlayer CurrentPlayer, int FromPosition, int ToPosition);

/// <summary>A button for each position of a range. They stay when the user changes over to another player.</summary>
public sealed class CommandSkillButtonListPresenter : SolvanePresenterBase<CommandSkillButtonListPresenterArgs>
{
    [Stored]
    private CommandSkillButtonPresenter _buttonTemplate = null!;

    [Stored]
    private PanelBase _skillListPanel = null!;

    public Dictionary<int, CommandSkillButtonPresenter> CommandSkillButtonPresenterByPosition { get; } = [];

    public override void Initialize(CommandSkillButtonListPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        var player = argument.CurrentPlayer;
        player.OnChangedCommandSkill.StartWith([player.CommandSkills]).Subscribe(skills =>
        {
            for (var position = argument.FromPosition; position <= argument.ToPosition; position++)
            {
                var skill = skills.FirstOrDefault(skill => skill.Position == position) ?? CommandSkill.CreateEmptyCommandSkill(position);
                ButtonAt(position).ReplaceModel(new() { CurrentPlayer = player, CommandSkill = skill }, sceneShared);
            }
        }).AddTo(LifetimeDisposables);
    }

    private CommandSkillButtonPresenter ButtonAt(int position)
    {
        if (!CommandSkillButtonPresenterByPosition.TryGetValue(position, out var button))
        {
            CommandSkillButtonPresenterByPosition[position] = button = _buttonTemplate.Copy(_skillListPanel.Transform);
            button.Name = $"skill{position}";
        }

        return button;
    }
}

/// <summary>The buttons above the panel: skills that can be used only now and then, and the secret arts of jobs.</summary>
public sealed class CenterLayoutCommandSkillButtonCollectionPresenter : SolvaneCollectionPresenterBase<CommandSkillButtonPresenterArgs>
{
    [Stored]
    private PanelBase listPanel = null!;

    [Stored]
    private CommandSkillButtonPresenter buttonTemplate = null!;

    protected override PanelBase Panel => listPanel;

    protected override SceneObject SelectTemplate(CommandSkillButtonPresenterArgs item) => buttonTemplate.SceneObject;

    protected override void OnAfterItemAdd(SceneObject presenter, CommandSkillButtonPresenterArgs model, int index)
    {
        presenter.Name = $"skill{model.CommandSkill.Position}";
        presenter.GetComponent<CommandSkillButtonPresenter>()!.Initialize(model, SceneShared);
    }
}
