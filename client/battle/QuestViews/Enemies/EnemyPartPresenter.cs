using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The count of one part of an enemy, in the colour of the kind of skill that it leads to.</summary>
public sealed class EnemyPartPresenter : TalmetBehaviour
{
    private const int Order = 7000;
    private const int AllParts = -1;

    private SkillCountColor color;
    private SkillCountVisibleStatus status;

    [Stored]
    public int PartId { get; private set; }

    public SkillCountSprite SkillCountSprite => field ??= GetComponent<SkillCountSprite>()!;

    public void Initialize(Enemy enemy)
    {
        if (Array.Find(enemy.Parts, part => part.PartId == PartId) is not { } part)
        {
            return;
        }

        SkillCountSprite.SortingOrder = Order;
        SkillCountSprite.Initialize(enemy.EnemyBattleParameters);
        part.VisibleStatus.Subscribe(next => ChangeStatus(next, part)).AddTo(LifetimeDisposables);
        part.CurrentSkillCount.DistinctUntilChanged(static count => (count.Count, count.Category)).Subscribe(count => ShowCount(count, part)).AddTo(LifetimeDisposables);
        enemy.WaitingSkill.Pairwise()
            .Where(wait => wait.Current is null && status == SkillCountVisibleStatus.Visible && part.CurrentSkillCount.Value.Count == 0)
            .Subscribe(_ => ChangeStatus(SkillCountVisibleStatus.HiddenAnime, part)).AddTo(LifetimeDisposables);
        if (enemy.BattleField.IsTutorial)
        {
            ObserveHighlight(enemy);
        }
    }

    private void ShowCount(SkillCountModel count, EnemyPart part)
    {
        color = count.Category switch
        {
            CommandSkillCategory.Attack => SkillCountColor.Red,
            CommandSkillCategory.Support => SkillCountColor.Yellow,
            CommandSkillCategory.Weakening => SkillCountColor.Blue,
            CommandSkillCategory.Heal => SkillCountColor.Green,
            _ => color,
        };
        if (count.Count > 0 && part.VisibleStatus.Value != SkillCountVisibleStatus.Hidden)
        {
            status = SkillCountVisibleStatus.Visible;
        }

        SkillCountSprite.SetValue(count.Count, (int)color, part.IsSpecial, status == SkillCountVisibleStatus.Visible);
    }

    /// <summary>A count that has gone with its skill comes back only with a new number.</summary>
    private void ChangeStatus(SkillCountVisibleStatus next, EnemyPart part)
    {
        if (next == status || (next == SkillCountVisibleStatus.Visible && status == SkillCountVisibleStatus.HiddenAnime && part.CurrentSkillCount.Value.Count == 0))
        {
            return;
        }

        status = next;
        Action change = next switch
        {
            SkillCountVisibleStatus.Visible => SkillCountSprite.Reactive,
            SkillCountVisibleStatus.HiddenAnime => SkillCountSprite.End,
            _ => SkillCountSprite.Hide,
        };
        change();
    }

    private void ObserveHighlight(Enemy enemy)
    {
        var blink = new TutorialBattleObjectBlinkAnimation(Color.Clear, 1, 2).AddTo(LifetimeDisposables);
        blink.CurrentScale.Subscribe(SkillCountSprite.SetScale).AddTo(LifetimeDisposables);
        enemy.HighlightedPartId.Skip(1).Where(id => id is null or AllParts || id == PartId).Subscribe(id =>
        {
            enemy.BattleField.HighlightWithChildren(SceneObject, id.HasValue, TutorialQuestEventMarkerTargetDetailCategory.enemyPart);
            blink.Enabled.Value = id == PartId;
        }).AddTo(LifetimeDisposables);
    }
}
