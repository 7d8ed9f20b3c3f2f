/*
 * Changes a character's face and puts emotion signs by its head. Faces are attachments on the eye
 * and mouth slots of the model and stay until set anew or unset. A sign is a spine object of its
 * own, kept in DefinedObjects under EmotionOperation.KeyOf, by which RemoveEmotionOperation finds
 * it again. Targets without a suitable model are passed over without an error.
 */
using System.Text.RegularExpressions;
using Solvane.Quorin.Data.Scenario;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>A sign beside a character's head.</summary>
public sealed class EmotionOperation : StoryOperation
{
    /// <summary>
    /// For the target hero the key is Emotion:hero, so a character has one entry at a time.
    /// </summary>
    public static string KeyOf(string targetId) => $"Emotion:{targetId}";

    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string targetId, string emotionName)
    {
        // Only a spine object whose skeleton has an emotion bone can carry a sign.
        if (ctx.Find(targetId) is not SpineStagePlacementObject target || target.Skeleton.FindBone("emotion") is not { } bone)
        {
            return Done;
        }

        var figure = ScenarioCharacterMasterCache.ByName["emotion"].Asset.ToQuorinDynamicAsset<SkeletonData>();
        return ctx.Layer("EmotionStageObjects").CreateSpineObjectAsync(KeyOf(targetId), figure, noWait: true).SelectMany(sign =>
        {
            // Entered before the animation starts, so the sign can be removed while it plays.
            ctx.DefinedObjects[KeyOf(targetId)] = sign;
            sign.UpdatePositionByBone(target, bone);
            // A flipped target uses the _L animation, others _R: joy on a flipped figure plays
            // joy_L.
            return sign.ScriptingSpineModel.PlayAnimationAsync(emotionName + (target.IsHorizontalFlipped.Value ? "_L" : "_R"), isLoop: false, fireAndForget: true);
        });
    }
}

public sealed class RemoveEmotionOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string targetId)
    {
        ctx.Find(EmotionOperation.KeyOf(targetId))?.Remove(removeFromLayer: true);
        ctx.DefinedObjects.Remove(EmotionOperation.KeyOf(targetId));
    }
}

/// <summary>A face by its name, or by the numbers of eyes and mouth with a comma between them.</summary>
public sealed partial class SetFacialExpressionOperation : StoryOperation
{
    public const string EyeSlot = "eye_emotion";
    public const string MouthSlot = "mouth_emotion";

    public void Execute(SolvaneInterpreterContext ctx, string objectId, string? facialExpressionId)
    {
        // These ids stand for no special face and take off both attachments.
        if (facialExpressionId is null or "" or "wait")
        {
            new UnsetFacialExpressionOperation().Execute(ctx, objectId);
        }
        else if (ModelOf(ctx, objectId) is { } model && FaceOf(facialExpressionId) is { } face)
        {
            model.SetAttachment(EyeSlot, $"eye_{face.EyePattern:000}");
            model.SetAttachment(MouthSlot, $"mouth_{face.MouthPattern:000}");
        }
    }

    /// <summary>
    /// Not anchored, so the pair may stand within a longer id, but a space after the comma does not
    /// match.
    /// </summary>
    [GeneratedRegex(@"(\d+),(\d+)")]
    private static partial Regex Patterns();

    private FaceTypeMaster? FaceOf(string id)
    {
        // Known names come first; only then is the id read as numbers.
        if (FaceTypeMasterCache.ByFriendlyName!.TryGetValue(id, out var face))
        {
            return face;
        }

        if (Patterns().Match(id) is { Success: true, Groups: var numbers })
        {
            // With 3,12 the slots get eye_003 and mouth_012.
            return new(id, int.Parse(numbers[1].Value), int.Parse(numbers[2].Value));
        }

        Logger.Warning($"Invalid Facial Expression Id: {id}");
        return null;
    }
}

public sealed class UnsetFacialExpressionOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string objectId)
    {
        ModelOf(ctx, objectId)?.UnsetAttachment(SetFacialExpressionOperation.EyeSlot);
        ModelOf(ctx, objectId)?.UnsetAttachment(SetFacialExpressionOperation.MouthSlot);
    }
}

public sealed class SpineSetAttachmentOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string objectId, string slotName, string attachmentName) =>
        ModelOf(ctx, objectId)?.SetAttachment(slotName, attachmentName);
}

public sealed class SpineUnsetAttachmentOperation : StoryOperation
{
    public void Execute(SolvaneInterpreterContext ctx, string objectId, string slotName) => ModelOf(ctx, objectId)?.UnsetAttachment(slotName);
}
