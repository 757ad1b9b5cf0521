namespace Velmora.Battle;

/// <summary>Gives the unit properties such as Invincible or Fear while the buff lasts.</summary>
public sealed class BuffAsset_Property : BuffAsset
{
    [Authored] public List<EntityProperty> properties = [];

    public override void ApplyProperty(Entity myEntity, List<EntityPropertyKeepeer> keepers)
    {
        if (properties.Count == 0) Debug.LogError("속성 버프 파라메터 오류 " + guid);
        foreach (var property in properties) keepers.Add(myEntity.AddProperty(property));
    }
}
