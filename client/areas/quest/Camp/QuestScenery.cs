using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Data.Quest;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The scenery that a quest group is fought in, behind a screen. It has a camera of its own, far from all others.</summary>
public sealed class QuestScenery : ScriptComponent
{
    private BattleBackground? field;
    private int currentFieldGroupId;

    [Stored]
    public Camera FieldCamera { get; set; } = null!;

    private static float FullSize => CommonCamera.Instance.MainUICamera.OrthographicSize;

    /// <summary>Loads nothing if it shows the group already.</summary>
    /// <param name="questGroupId">Whose scenery.</param>
    /// <param name="band">The part of the screen's height that it takes, from the top.</param>
    public IObservable<Unit> ShowAsync(int questGroupId, float band = 1)
    {
        FieldCamera.OrthographicSize = FullSize * band;
        FieldCamera.Rect = new(0, 1 - band, 1, band);
        FieldCamera.Transform.PositionLocal(y: FullSize * (1 - band));
        return questGroupId == currentFieldGroupId
            ? Observable.ReturnUnit()
            : QuestGroupMasterCache.ByQuestGroupId[questGroupId].BattleBackground.Do(template => Replace(questGroupId, template!)).ToUnit();
    }

    private void Replace(int questGroupId, SceneObject template)
    {
        field.Alive()?.SceneObject.DestroyDetached();
        (field, currentFieldGroupId) = (template.Copy(Transform).GetComponent<BattleBackground>()!, questGroupId);
        field.Initialize(FullSize, cloneTemplate: false);
        field.HideInvisibles();
    }
}
