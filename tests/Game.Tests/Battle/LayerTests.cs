/*
 * Checks which layers report trigger contacts to each other. A trigger sphere with an Ear is put
 * on every layer at one place, a single step lets them meet, and the names heard on a layer are
 * compared with the expected list.
 */
using Velmora.Engine;
using Velmora.Engine.Tests;

namespace Velmora.Battle.Tests;

public class LayerTests
{
    sealed class Ear : Component
    {
        public readonly List<string> Heard = [];
        protected override void OnTriggerEntered(Collider other) => Heard.Add(Layers.Names[other.Object.Layer]);
    }

    [Fact]
    public void Volumes_hear_only_of_whom_their_layer_meets()
    {
        using var world = new World(new TriggerReports());
        Package.OpenFolder(Path.Combine(AppContext.BaseDirectory, "Package"));

        // One volume on each layer, all at one place.
        var ears = Layers.Names.Select((name, layer) =>
        {
            // The place in ears is the layer's number, which Check relies on.
            var o = new SceneObject(name) { Layer = layer };
            o.Add<SphereCollider>().isTrigger = true;
            return o.Add<Ear>();
        }).ToArray();
        world.Step();

        // Player and Monster share these five and differ in the sixth; neither hears its own layer
        // or the other.
        const string All = "BattleCollider BattleColliderIgnoreWall BattleTimeField AggroCollider Pickup";
        Check("Player", $"{All} PlayerOnlyCollision");
        Check("Monster", $"{All} PlayerMeleeDamageCollider");
        Check("Wall", "BattleCollider BattleColliderOnlyWall");
        Check("Ground", "BattleCollider BattleColliderIgnoreWall");
        Check("GroundZeroBase", "BattleCollider BattleColliderIgnoreWall");
        Check("Shield", "BattleCollider BattleColliderIgnoreWall BattleTimeField");
        Check("BattleTimeField", "Player Monster Shield BattleCollider BattleColliderIgnoreWall");
        foreach (var name in new[] { "Default", "Water", "UI", "PopupUI" }) Check(name, "");

        void Check(string layer, string meets)
        {
            var expected = meets.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Sorted, since the order of contacts does not matter; a contact reported twice would
            // still fail.
            Assert.Equal(expected.Order(), ears[Layers.Number(layer)].Heard.Order());
        }
    }
}
