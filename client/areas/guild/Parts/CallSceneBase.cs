using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>A comment with the buttons that publish it, change it and take it back.</summary>
public sealed class GuildCall : ScriptComponent
{
    [Stored]
    public InputField ApealComment { get; set; } = null!;

    [Stored]
    public Button RequestButton { get; set; } = null!;

    [Stored]
    public Button UpdateButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;
}

/// <summary>A screen on which a player or a guild calls for invitations, for members or for allies.</summary>
public abstract class CallSceneBase : GuildPageSceneBase
{
    private bool isOut;

    [Stored]
    public GuildCall Call { get; set; } = null!;

    protected string Comment
    {
        get => Call.ApealComment.Text;
        set => Call.ApealComment.Text = value;
    }

    /// <summary>Whether the call is out, now and after each change.</summary>
    protected abstract IObservable<bool> IsOn { get; }

    /// <summary>Whether the form says something else than the call that is out.</summary>
    protected abstract bool Differs { get; }

    protected sealed override bool IsUnsaved => isOut && Differs;

    protected override void InitializePage()
    {
        base.InitializePage();
        BindClick(Call.RequestButton, () => Publish(isUpdate: false));
        BindClick(Call.UpdateButton, () => Publish(isUpdate: true));
        BindClick(Call.CancelButton, Withdraw);
        Call.ApealComment.CharacterLimit = TextLimits.GuildComment;
        IsOn.Subscribe(isOn =>
        {
            isOut = isOn;
            Call.RequestButton.Show(!isOn);
            Call.UpdateButton.Show(isOn);
            Call.CancelButton.Show(isOn);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Leaves the screen for good.</summary>
    protected virtual IObservable<Unit> LeaveAsync() => base.Back();

    protected sealed override IObservable<Unit> Back() => AskToLeaveAsync().SelectMany(_ => LeaveAsync());

    protected abstract IObservable<Unit> Publish(bool isUpdate);

    protected abstract IObservable<Unit> Withdraw();

    /// <summary>Offers the update only while there is something to change.</summary>
    protected void WatchChanges(IObservable<Unit> changes) => changes.Merge(Call.ApealComment.OnValueChangedAsObservable().ToUnit())
        .Subscribe(_ => Call.UpdateButton.SetInteractableWithSwitchPattern(Differs))
        .AddTo(LifetimeDisposables);
}
