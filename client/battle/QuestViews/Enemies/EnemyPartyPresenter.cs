using Solvane.Quorin.Areas.Battle.Scripts.Quest;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>The enemies of one wave. Those who escape keep their views until the escape has been shown.</summary>
public sealed class EnemyPartyPresenter : PartyPresenter<Enemy>
{
    [Stored]
    private EnemyPresenter _enemyTemplate = null!;

    /// <summary>Stands still while the party moves, and isn't emptied with it.</summary>
    [Stored]
    private Transform _detachedEnemies = null!;

    public List<EnemyPresenter> DetachedEnemies { get; } = [];

    public IEnumerable<EnemyPresenter> Enemies => MemberPresenters.OfType<EnemyPresenter>();

    public IEnumerable<EnemyPresenter> AliveEnemies => Enemies.Where(static view => !view.Member.IsDead);

    protected override int FirstOrder => 70;

    public bool IsCharacterExist(int id) => Enemies.Any(view => view.Id == id);

    public EnemyPresenter? FindBoss() => Enemies.FirstOrDefault(static view => view.Member.EnemyType.IsBoss());

    /// <summary>Nobody is seen before <see cref="AppearAsync"/>.</summary>
    public void Hide()
    {
        foreach (var enemy in Enemies)
        {
            enemy.SceneObject.SetActive(false);
            enemy.Member.IsFieldUIVisibleForSelf.Value = false;
        }
    }

    /// <summary>Those who live grow out of their circles.</summary>
    public IObservable<Unit> AppearAsync()
    {
        foreach (var enemy in Enemies)
        {
            enemy.SceneObject.SetActive(true);
        }

        return Observable.WhenAll(AliveEnemies.Select(static enemy => AppearAction.SummonAppear(enemy).Do(static view => view.Member.IsFieldUIVisibleForSelf.Value = true).ToUnit()).ToArray());
    }

    protected override IObservable<Unit> InstantiateMembersAsync(IBattleFieldPresenter fieldPresenter)
    {
        Model.OnWipeRequestedAsObservable.Subscribe(_ => Wipe()).AddTo(ModelDependentDisposables);
        return base.InstantiateMembersAsync(fieldPresenter);
    }

    protected override BattleMemberPresenter<Enemy> InstantiateMemberCore(Enemy member) => _enemyTemplate.Copy(Transform);

    protected override void OnMemberDetached(BattleMemberPresenter<Enemy> memberView)
    {
        if (!memberView.IsDisposed)
        {
            memberView.Transform.SetParent(_detachedEnemies, false);
            DetachedEnemies.Add((EnemyPresenter)memberView);
        }
    }

    private void Wipe()
    {
        foreach (var view in Enemies.ToList())
        {
            view.Member.IsFieldUIVisibleForSelf.Value = false;
            view.AcquireDrops();
            InternalMemberPresenters.Remove(view);
            view.Dispose();
        }
    }
}
