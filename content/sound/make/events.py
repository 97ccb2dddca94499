#!/usr/bin/env python3
"""Tells the game of its sounds: writes from bank.json what the audio bundles hold.

A sheet of events for each kind of key, the banks that name them, a bundle for each streamed track, and one for the
sounds of each unit.
"""
import json
from pathlib import Path

SOUND = Path(__file__).resolve().parent.parent
BUNDLES = SOUND.parent / "bundles"
AUDIO = BUNDLES / "audio_bundle"
HEROES = SOUND.parent / "gamedata/heroes/mercenaries.json"

NOTE = "<!-- Written by sound/make/events.py. -->\n"
CATEGORIES = {"UI": "ui", "hub": "sfx", "battle": "sfx", "voice": "character", "music": "music", "ambience": "ambience"}
PRIORITIES = {"music": 0, "ambience": 0, "ui": 32, "sfx_important": 64}

# What comes at most that often (in milliseconds) must not go under in a fight.
RARE = 300

# What a weapon sounds like that has no sounds of its own.
WEAPONS = {"hammer": "heavy", "maul": "heavy", "club": "heavy", "tree": "heavy", "spear": "axe", "scythe": "axe", "fork": "daggers",
           "ladle": "staff", "tome": "staff", "drum": "staff", "torch": "staff"}
KINDS = {"wolf": "beast", "spider": "beast", "wyrm": "beast"}
VOICES = {"vargan": "horned-knight"}
STEPS = {"wolf": "beast", "spider": "spider", "brute": "heavy", "troll": "heavy", "guard": "stone"}
PROP_DEATHS = {"chest": "battle_chest_open", "gate": "battle_gate_open"}
MELEE = 1

# How the steps of a combo differ, in semitones and decibels: the second answers the first, the third ends it.
COMBO = {1: (0, 0), 2: (1.5, 0), 3: (-2.5, 2)}

# In percent: a pack that growled at every attack would drown the fight.
SKIP_CHANCE = {"effort": 70}


def event(sound, name="", category="", skip_chance=""):
    """One line: how a sound is played."""
    files = [sound["file"].removesuffix(".ogg") + (f"-{take + 1}" if take else "") for take in range(sound["variations"])]
    fields = {
        "class": "AudioEvent",
        "m_AudioCategory": category and f"audio_bundle/categories/{category}.prefab",
        "m_AudioClips": " ".join("sound/" + file for file in files),
        "m_ChanceToNotPlay": skip_chance,
        "m_VolumeDB": sound["level"],
        "m_PitchST": sound.get("tone", ""),
        "m_PitchSTRandomDelta": sound["pitch"],
        "m_Loop": "true" if sound["loop"] else "",
        "m_Priority": PRIORITIES.get(category, ""),
    }
    said = " ".join(f'{key}="{value}"' for key, value in fields.items() if value not in ("", 0.0) or key == "m_Priority" and value == 0)
    named = f' name="{name}"' if name else ""
    return f"<Node{named}><With {said}/></Node>"


def category_of(sound):
    category = CATEGORIES[sound["category"]]
    return "sfx_important" if category == "sfx" and sound["gap"] >= RARE else category


def write(path, root, lines):
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(f"{NOTE}<{root}>\n" + "".join(f"  {line}\n" for line in lines) + f"</{root.split()[0]}>\n", encoding="utf8")


def write_events(kind, sounds):
    write(AUDIO / f"events/{kind}/sheet.xml", "Sheet",
          [event(sound, f"AudioEvent_{sound['key']}", category_of(sound)) for sound in sounds])


def write_bank(kind, sounds):
    entries = [f'    <AudioBankInfo id="{sound["key"].removeprefix(kind + "_")}" audioEvent="events/{kind}/AudioEvent_{sound["key"]}.prefab"/>'
               for sound in sounds]
    write(AUDIO / f"audiobanks/audiobank_{kind}.xml", "Node",
          ['<With class="AudioBank">', "  <audiobankList>", *entries, "  </audiobankList>", "</With>"])


def write_stream(sound):
    """Each track has a bundle of its own, so that it can be downloaded when it is first heard."""
    path = BUNDLES / f"{sound['key']}_bundle/{sound['key']}.xml"
    path.parent.mkdir(parents=True, exist_ok=True)
    path.write_text(NOTE + event(sound) + "\n", encoding="utf8")


def combo_sounds(play, sound):
    """The same sound for each step of a combo, at another pitch."""
    return {f"{play}_{step}": sound | {"tone": tone or "", "level": sound["level"] + louder} for step, (tone, louder) in COMBO.items()}


def unit_sounds(unit, sounds):
    """What a unit plays, by the suffixes that CombatActorAudio and CharacterAudioWidget ask for."""
    group = unit["grp"]
    kind = KINDS.get(group) or WEAPONS.get(unit.get("weapon"), unit.get("weapon"))
    plays = {"movement": sounds.get(f"battle_footstep_{STEPS.get(group)}", sounds["battle_footstep"])}
    if unit["stats"]["rngTyp"] == MELEE:
        plays |= combo_sounds("melee_hit", sounds[f"battle_hit_{kind}"])
    if (voice := f"voice_{VOICES.get(group, group)}") in sounds:
        plays |= {"effort": sounds[voice], "intro": sounds[voice], "death": sounds[f"{voice}_fall"]}
    if unit.get("in_collection"):
        strike = sounds.get(f"battle_swoosh_{kind}") or sounds[f"battle_shoot_{kind}"]
        plays |= {"intro_fe": sounds["battle_land"]} | combo_sounds("melee", strike)
    return plays


def write_unit(group, plays):
    write(BUNDLES / f"audioevent_{group}_bundle/sheet.xml", "Sheet",
          [event(sound, f"AudioEvent_{group}_{play}", "character", SKIP_CHANCE.get(play, "")) for play, sound in plays.items()])


def main():
    sounds = {sound["key"]: sound for sound in json.loads((SOUND / "bank.json").read_text(encoding="utf8"))}
    for kind in ("ui", "hub", "battle", "voice"):
        its = [sound for key, sound in sounds.items() if key.startswith(kind + "_")]
        write_events(kind, its)
        if kind != "voice":
            write_bank(kind, its)
    for key, sound in sounds.items():
        if key.startswith(("music_", "ambience_")):
            write_stream(sound)
    units = json.loads(HEROES.read_text(encoding="utf8"))["items"]
    for group, unit in {unit["grp"]: unit for unit in units if unit["rig"] != "prop"}.items():
        write_unit(group, unit_sounds(unit, sounds))
    for prop in ("barrel", "crate", "chest", "gate", "catapult"):
        write_unit(prop, {"gethit": sounds["battle_crate_hit"], "death": sounds[PROP_DEATHS.get(prop, "battle_crate_break")]})
    write(BUNDLES / "audioevent_generic_bundle/sheet.xml", "Sheet",
          [event(sounds[f"battle_{play}"], f"AudioEvent_generic_{play}", "sfx_important") for play in ("spawnin", "deathproof")])


if __name__ == "__main__":
    main()
