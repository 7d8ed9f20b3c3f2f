using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>A comment with the buttons that publish it, change it and take it back.</summary>
public sealed class GuildCall : ScriptComponent
{
    [Stored]
    public InputField ApealComment { get; set; } = null!;

    [Stored]
    public Button ApealEditButton { get; set; } = null!;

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
    [Stored]
    public GuildCall Call { get; set; } = null!;

    protected string Comment
    {
        get => Call.ApealComment.Text;
        set => Call.ApealComment.Text = value;
    }

    /// <summary>Whether the call is out, now and after each change.</summary>
    protected abstract IObservable<bool> IsOn { get; }

    protected override void InitializePage()
    {
        base.InitializePage();
        BindClick(Call.RequestButton, () => Publish(isUpdate: false));
        BindClick(Call.UpdateButton, () => Publish(isUpdate: true));
        BindClick(Call.CancelButton, Withdraw);
        Call.ApealEditButton.SubscribeTap(CanUserInput, Call.ApealComment.Select).AddTo(LifetimeDisposables);
        Call.ApealComment.CharacterLimit = TextLimits.GuildComment;
        IsOn.Subscribe(isOn =>
        {
            Call.RequestButton.Show(!isOn);
            Call.UpdateButton.Show(isOn);
            Call.CancelButton.Show(isOn);
        }).AddTo(LifetimeDisposables);
    }

    protected abstract IObservable<Unit> Publish(bool isUpdate);

    protected abstract IObservable<Unit> Withdraw();

    /// <summary>Offers the update only while there is something to change.</summary>
    /// <param name="changes">Of the form, but for the comment.</param>
    /// <param name="differs">Whether the form says something else than the call that is out.</param>
    protected void WatchChanges(IObservable<Unit> changes, Func<bool> differs) => changes.Merge(Call.ApealComment.OnValueChangedAsObservable().ToUnit())
        .Subscribe(_ => Call.UpdateButton.SetInteractableWithSwitchPattern(differs()))
        .AddTo(LifetimeDisposables);
}
