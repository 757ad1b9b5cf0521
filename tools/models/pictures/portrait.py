"""Head and shoulders of a hero, foe, boss, pet or helper, and of its costumes:  portrait <figure>"""
import sys
import numpy as np
from kit.content import CONTENT, bundle
from kit.gltf import Glb
from kit.picture import Camera, Picture

MOMENT = {"monster_goblin": ("Attack1", 0.3)}  # clip and time, where Idle hides the face behind a weapon
ZOOM = {
    "boss_frogqueen": 0.75,
    "boss_sphinx": 0.85,
    "npc_merchant": 0.85,
    "captain_boar": 0.7,
    "captain_slime": 0.72,
    "captain_moth": 0.78,
    "captain_burrower": 0.9,
    "captain_goblin": 0.9,
}


figure = sys.argv[1]
glb = Glb(f"{CONTENT}/bundles/{bundle(figure)}/{figure}.glb")
bones = [n["name"] for n in glb.nodes]
places, moves = glb.pose(*MOMENT.get(figure, ("Idle", 0.3)))
held = [i for i, b in enumerate(bones) if b.startswith("hand")] + [
    c for n in glb.nodes if n["name"].startswith("hand") for c in n.get("children", ())
]
for name, mesh in glb.meshes.items():
    if name.endswith("_captain"):
        name = figure.replace("monster", "captain")
    picture, camera = Picture(), Camera()
    points = picture.add(mesh, moves)
    body = camera.see(points[~np.isin(mesh.bones[:, 0], held) & (mesh.shade[:, 1] > 0)])[:, 1]
    x, eyes, _ = camera.see(places[bones.index("eyes"), :3, 3])
    half = (0.25 + 0.26 * np.ptp(body)) / ZOOM.get(name, 1)
    y = np.clip(body.max() - 0.95 * half, eyes - 0.25 * half, eyes + 0.40 * half)  # room for tall hats
    camera.middle, camera.half = camera.axes.T @ [x, y, 0], half
    picture.save(name, "bundles/ui/portraits", camera)
print(f"KIT portrait {figure}")
