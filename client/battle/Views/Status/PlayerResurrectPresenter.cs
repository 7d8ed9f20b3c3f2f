/*
 * Shows the countdown over a fallen friend and decides when the button to raise it appears.
 * Initialize joins the wait, the auto and friend settings, the death state and the field's
 * permission into one stream, and Update judges the whole state again on each change. ShowButton
 * is the common way to reveal the button and refuses while all are about to rise together. Clicks
 * go to the field as a command, and the field also supplies the remaining count.
 */
using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>Counts down over a fallen friend, and then offers to raise it. Only some kinds of battle have that.</summary>
public sealed class PlayerResurrectPresenter : SolvanePresenterBase<Player>
{
    /// <summary>
    /// After a click, further ones are ignored for this many seconds, so a double click sends one
    /// command.
    /// </summary>
    private const float PressSeconds = 1;

    /// <summary>
    /// Holds at most one watch on the connection: assigning a new one disposes of the former, and
    /// null just ends it.
    /// </summary>
    private readonly SerialDisposable absence = new();

    /// <summary>All are about to rise together, so nobody needs the button.</summary>
    private bool receiveAllResurrect;

    [Stored]
    private SceneObject resurrectButtonRoot = null!;

    [Stored]
    private Button resurrectButton = null!;

    [Stored]
    private Text resurrectUntilText = null!;

    [Stored]
    private Text remainCountText = null!;

    public override void Initialize(Player player, SceneSharedParameters sceneShared)
    {
        // For a rival, or a battle without manual resurrection, nothing is subscribed and the
        // parts stay as they are.
        if (player is not { IsFriendlyMember: true, BattleField: IManualResurrectionField field })
        {
            return;
        }

        absence.AddTo(LifetimeDisposables);
        player.OnResurrectAllResurrectObservable.Subscribe(_ =>
        {
            receiveAllResurrect = true;
            resurrectButtonRoot.SetActive(false);
        }).AddTo(LifetimeDisposables);
        // Nothing is passed on until each of the five sources has given a value. A member counts
        // as down only if it is completely dead and the field allows resurrection.
        Observable.CombineLatest(
                player.ResurrectionWaitUntil,
                player.IsAuto,
                player.IsFriendMemberResurrect,
                player.DeadStatus,
                field.CanResurrection,
                static (wait, isAuto, allowsFriends, status, canRise) => (wait, isAuto, allowsFriends, isDown: canRise && status.Dead.IsCompleteDead()))
            .Subscribe(state => Update(player, state.isDown, state.wait, state.isAuto, state.allowsFriends)).AddTo(LifetimeDisposables);
        resurrectButton.OnClickAsObservable().ThrottleFirst(PressSeconds)
            .Subscribe(_ => field.ResurrectionCommandAsync(player.Id).Subscribe().AddTo(LifetimeDisposables)).AddTo(LifetimeDisposables);
        field.RemainResurrectCount.Subscribe(count =>
        {
            // At 0 the text is hidden, though its words are still updated.
            remainCountText.Show(count >= 1);
            remainCountText.text = $"剩下{count}次";
        }).AddTo(LifetimeDisposables);
    }

    public void ShowButton()
    {
        // The check is made here because the watch on the connection may call this after the
        // signal to rise together has come.
        if (!receiveAllResurrect)
        {
            resurrectButtonRoot.SetActive(true);
        }
    }

    private void Update(Player player, bool isDown, int? wait, bool isAuto, bool allowsFriends)
    {
        // A null wait compares as false, so the countdown is seen only with a positive number of
        // seconds.
        resurrectUntilText.Show(isDown && wait > 0);
        resurrectUntilText.text = wait is null ? "" : $"距離復活\n還有<color=red>{wait}</color>秒";
        if (!isDown)
        {
            (absence.Disposable, receiveAllResurrect) = (null, false);
            // Once up again, the player needs no button. Ending the watch and clearing the flag
            // above lets the next fall start afresh.
            resurrectButtonRoot.SetActive(false);
        }
        else if (wait <= 0)
        {
            // Somebody who is there decides for themselves.
            absence.Disposable = player.IsConnected.Where(isThere => !isThere || player.IsCurrentPlayer || player.IsCpuPlayer).Take(1).Subscribe(_ => ShowButton());
        }
        else if (wait is null && !player.IsCurrentPlayer && isAuto && allowsFriends)
        {
            // With no countdown at all, a player on auto who allows friends to help gets the
            // button at once, whatever the connection.
            ShowButton();
        }
        else if (wait is null && !player.IsCurrentPlayer && !isAuto)
        {
            resurrectButtonRoot.SetActive(false);
        }
    }
}
