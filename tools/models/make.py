"""Runs one script of figures/ or stages/ inside Blender:  blender -b -P make.py -- hero_archer"""
import glob, os, runpy, sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, HERE)
sys.dont_write_bytecode = True
sys.argv = sys.argv[sys.argv.index("--") + 1 :]
runpy.run_path(glob.glob(f"{HERE}/*/{sys.argv[0]}.py")[0])
