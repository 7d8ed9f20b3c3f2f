using Solvane.Quorin.Features.SpineFigure;

namespace Solvane.Quorin.Features.UI;

/// <summary>A place on a screen where the player's own avatar stands, with its feet in the middle, just above the screen's canvas.</summary>
public sealed class AvatarPlace : ScriptComponent
{
    private readonly string reservationKey = $"{nameof(AvatarPlace)}-{Guid.NewGuid()}";
    private AvatarFigure? avatar;

    [Stored]
    public float Scale { get; set; } = 1;

    /// <summary>Gives the figure when it is dressed for the job and in view.</summary>
    public IObservable<AvatarFigure> ShowAsync(int jobId)
    {
        Hide();
        var canvas = GetComponentInParent<Canvas>()!;
        return AvatarFactory.Instance.CreateAvatar(reservationKey, stencilMaskEnable: false)
            .Do(static figure => SetAlpha(figure, 0))
            .SelectMany(figure => figure.UpdateAllSlots(ApplicationContext.Current.User.AvatarInfo, jobId, isHighResolution: true).Select(_ => figure))
            .Do(figure =>
            {
                avatar = figure;
                AvatarFactory.SetSortingLayer(figure, (SortingLayer)canvas.SortingLayerId);
                figure.SortingOrder = canvas.SortingOrder + 1;
                figure.SetScale(Scale);
                figure.SetFlip(true);
                figure.AvatarAction.ForceReset();
                SetAlpha(figure, 1);
                OnLateUpdate();
            });
    }

    public void Hide()
    {
        avatar = null;
        AvatarFactory.Instance.CollectToPool(reservationKey).Subscribe();
    }

    protected override void OnLateUpdate() => avatar.Alive()?.Transform.Position = new(((RectTransform)Transform).GetCenterWorldPosition(), 0);

    private static void SetAlpha(AvatarFigure figure, float alpha) => figure.ColorSetter!.color = figure.ColorSetter.color.WithAlpha(alpha);
}
