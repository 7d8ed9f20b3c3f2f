/*
 * Puts an enemy's message bubble, resistance panel and skill labels on the canvases of the field.
 * Initialize moves the bubble and the panel to their canvases, binds them, runs the base set-up
 * and then watches whether skill names should be seen. Each time they should, AddLabel makes a
 * label for each counting part that the enemy has. These labels share one container, which is
 * emptied when the names are hidden.
 */
using Solvane.Quorin.Areas.Battle.Presenters.Message;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>What stands with an enemy: besides the gauge a bubble and, while it is held, its weaknesses and the skills that it counts down to.</summary>
public sealed class EnemyBattleMemberFieldUIPresenter : BattleMemberFieldUIPresenter<Enemy>
{
    /// <summary>
    /// Space between the count and the near edge of its label.
    /// </summary>
    private const float LabelGap = 24;

    [Stored]
    private EnemyStatusPresenter _statusPresenter = null!;

    [Stored]
    private EnemyResistInfoFieldUIPresenter _enemyResistInfoFieldUIPresenter = null!;

    [Stored]
    private SkillCountSkillNamePresenter _skillNameTemplate = null!;

    [Stored]
    public EnemyMessagePresenter EnemyMessagePresenter { get; private set; } = null!;

    public override BattleMemberStatusPresenter<Enemy> Status => _statusPresenter;

    public override void Initialize(Enemy enemy, SceneSharedParameters sceneShared)
    {
        EnemyMessagePresenter.MoveTo(FieldPresenter.GetAvatarBattleMessageUICanvas(), LifetimeDisposables);
        EnemyMessagePresenter.Transform.LocalPosition = new(FieldPresenter.ConvertWorldPositionForFieldUICanvas(MemberView.MessagePosition), 0);
        EnemyMessagePresenter.Initialize(enemy.EnemyMessage, sceneShared);
        _enemyResistInfoFieldUIPresenter.MoveTo(FieldPresenter.GetOverlayFieldUICanvas(), LifetimeDisposables);
        _enemyResistInfoFieldUIPresenter.Initialize(enemy, sceneShared);
        // The panel is lifted by half its own height over the message position: one 200 high
        // stands 100 higher.
        _enemyResistInfoFieldUIPresenter.StandAt(
            FieldPresenter.ConvertWorldPositionForFieldUICanvas(MemberView.MessagePosition) + new Vector2(0, _enemyResistInfoFieldUIPresenter.RootObject.GetHeight() / 2));
        base.Initialize(enemy, sceneShared);

        // Holds the labels of one showing. Clear disposes of them but keeps the container usable;
        // after Dispose, it would dispose of each later label on adding it.
        var labels = new CompositeDisposable().AddTo(LifetimeDisposables);
        // Both flags must be on. DistinctUntilChanged keeps the labels from being rebuilt when a
        // flag changes but the result does not.
        enemy.IsFieldUIVisible.CombineLatest(enemy.IsSkillCountSkillNameVisible, static (isVisible, isWanted) => isVisible && isWanted).DistinctUntilChanged().Subscribe(isShown =>
        {
            labels.Clear();
            foreach (var (partId, place) in isShown ? MemberView.SkillCountParts : [])
            {
                // A place in the view whose id matches no part of this enemy gets no label.
                if (enemy.Parts.FirstOrDefault(part => part.PartId == partId) is { } part)
                {
                    AddLabel(part, place, labels);
                }
            }
        }).AddTo(LifetimeDisposables);
    }

    protected override Vector2? LocateSkillName(BattleMemberPresenter<Enemy> memberView) => FieldPresenter.ConvertWorldPositionForFieldUICanvas(memberView.SkillNamePosition);

    private void AddLabel(EnemyPart part, Transform count, CompositeDisposable labels)
    {
        var label = _skillNameTemplate.Copy();
        // The field's own position is taken off first, because the conversion is given a place
        // relative to the field.
        var place = FieldPresenter.ConvertWorldPositionForFieldUICanvas((count.Position - FieldPresenter.GetSceneObject().Transform.Position).ToVector2());
        label.MoveTo(FieldPresenter.GetOverlayFieldUICanvas(), labels);
        label.Transform.SetAsFirstSibling();
        label.Show(false);
        part.CurrentCommandSkillName.CombineLatest(part.CurrentSkillCount).Subscribe(next =>
        {
            if (next is ({ Length: > 0 } name, { } skillCount))
            {
                label.ShowCommandSkillName(name, skillCount.Category);
                // Measured after the name is set, since the place depends on the width. A label
                // 100 wide goes 24 + 50 = 74 to the right of the count, unless KeepInside shifts
                // it.
                var size = label.RectTransform.Size;
                label.RectTransform.AnchoredPosition = FieldUIPlaces.KeepInside(place + new Vector2(LabelGap + (size.X / 2), 0), size);
            }
        }).AddTo(labels);
    }
}
