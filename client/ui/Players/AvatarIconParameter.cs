using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Features.AvatarIcon;

/// <summary>Whose portrait is wanted, and in the clothes of which job.</summary>
public sealed class AvatarIconParameter(int jobId, AvatarInfoResponse avatarInfo) : IEquatable<AvatarIconParameter>
{
    public int JobId { get; } = jobId;

    public AvatarInfoResponse AvatarInfo { get; } = avatarInfo;

    /// <summary>What a small portrait shows. Two that agree in it look the same.</summary>
    private (object, int?, int?) Look =>
        ((JobId, AvatarInfo.AvatarSex, AvatarInfo.AvatarFaceId, AvatarInfo.AvatarEyeColorId, AvatarInfo.AvatarHairId, AvatarInfo.AvatarHairColorId, AvatarInfo.AvatarHeaddressId, AvatarInfo.AvatarFaceAccessoryId),
        AvatarInfo.UniqueAvatarAssertId,
        AvatarInfo.AvatarJobInfos?.FirstOrDefault(outfit => outfit.JobId == JobId)?.ClothId);

    public bool Equals(AvatarIconParameter? other) => other is not null && Look.Equals(other.Look);

    public override bool Equals(object? other) => Equals(other as AvatarIconParameter);

    public override int GetHashCode() => Look.GetHashCode();
}
