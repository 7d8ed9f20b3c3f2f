using Solvane.Quorin.Areas.Battle.Components;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The labels of support skills for one battle, and the batches that they come in.</summary>
public sealed class FireSupportSkillsPool : ScriptComponent
{
    [Stored]
    private FireSupportSkillsPresenter _skillsTemplate = null!;

    [Stored]
    private FireSupportSkillItemPresenter _itemTemplate = null!;

    public ViewPool<FireSupportSkillsPresenter> SkillsPool => field ??= new(Transform, _skillsTemplate);

    public ViewPool<FireSupportSkillItemPresenter> ItemPool => field ??= new(Transform, _itemTemplate);
}
